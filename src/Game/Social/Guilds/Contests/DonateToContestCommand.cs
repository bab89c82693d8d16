using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The player gives animals to the contest of his guild: some of his own, and some that he buys for it.</summary>
public sealed class DonateToContestCommand : BasePaymentRequest
{
    private readonly IGuildContest contest;
    private readonly IReadOnlyDictionary<MongoId, int> products;
    private readonly int bought;

    /// <param name="contest">What they are for.</param>
    /// <param name="products">How many from each stack of the warehouse.</param>
    /// <param name="price">Of one that is bought.</param>
    /// <param name="bought">How many of those.</param>
    public DonateToContestCommand(IGuildContest contest, IReadOnlyDictionary<MongoId, int> products, IBasePrice price, int bought)
        : base(price, bought)
    {
        (this.contest, this.products, this.bought) = (contest, products, bought);
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "donateToContest";

    protected override IEnumerable<IBasePrice> PricesNow =>
        contest is AnimalContest { Product: var animal } && animal.GetExtensionData<IShopItem>()?.Price is { } price ? [price] : base.PricesNow;

    /// <summary>He may have been asked until the contest was over, or until his guild had let him go.</summary>
    protected override void OnValidatePriceSuccess()
    {
        var entered = ServiceLocator.GetService<IGuildManager>().GetContestManager().ActiveGuildContests;
        if (entered?.Any(one => one.Id == contest.Id && one.EndData?.isPast() == false) == true) base.OnValidatePriceSuccess();
        else
            Bus.Show(new ShowTextMessage(
                this, Loca.Get("popup_guild_contest_donation_late_text"), Loca.Get("popup_guild_contest_donation_late_title"),
                Icons.GUILD_CONTEST));
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        contest.Donate(products);
        if (contest is AnimalContest { Product: var animal })
            AnimalContest.GrantXp((long)bought * animal.GetExtensionData<IConstructionPlan>()!.PlacementXp);
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.ContestCardsDonated(bought + products.Values.Sum()));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("contest_id", contest.Id);
        data.Add("donatedProducts", products.ToDictionary(static chosen => $"{chosen.Key}", static chosen => chosen.Value));
        data.Add("bought_amount", bought);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        if (response.Result != 0) return;
        Bus.Show(new ShowTextMessage(
            this,
            Loca.Get(
                "popup_guild_contest_donation_success_text",
                "cards", $"{response.Data?.Value<int>("cards")}", "xp", $"{response.Data?.Value<int>("member_xp")}"),
            Loca.Get("popup_guild_contest_donation_success_title"), Icons.GUILD_CONTEST));
        var guilds = ServiceLocator.GetService<IGuildManager>();
        guilds.GetMemberManager().RefreshMemberList();
        // He looks next what that has brought, unless he was thrown out meanwhile.
        if (guilds.Guild is not null) guilds.GetContestManager().RefreshCurrentContest(force: true);
    }
}
