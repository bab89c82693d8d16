using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>Founds a guild.</summary>
public sealed class CreateGuildRequest : BasePaymentRequest
{
    private readonly string guildName, languageCode;
    private readonly Currency currency;

    public CreateGuildRequest(string guildName, string languageCode, Currency currency) : base(CalcPrice(currency))
    {
        (this.guildName, this.languageCode, this.currency) = (guildName, languageCode, currency);
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "createGuild";

    public static VOPrice CalcPrice(Currency currency)
    {
        var option = ServiceLocator.GetService<IPaymentManager>().GetBuyOption($"create_guild_price_{currency}".ToLowerInvariant());
        return new(option.Amount, option.Currency);
    }

    /// <summary>The player may try again, so that his run goes on.</summary>
    public override void ActionFailed(ExecutionBatchResult result)
    {
        RefundPrice();
        Bus.Publish(new GuildCreationFailedMessage(this, (string?)result.Data?["reason"] ?? ""));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("guild_name", guildName);
        data.Add("language_code", languageCode);
        data.Add("currency", currency);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        if (response is { Result: 0, Data: { } founded })
            ServiceLocator.GetService<IGuildManager>().SetGuildData(founded.Read<CreateGuildResponse>()!);
    }
}
