using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Guilds.Founding;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Founds a guild, without which no window of guilds has anything to show, and shows those of its members for their pictures.</summary>
internal sealed class GuildMemberScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildMemberWindow)),
        Popup<ChangeGuildMemberRoleNotification>(
            static () => new ChangeRoleNotificationData { Title = SampleTitle, Member = new VOGuildMember { Username = "Frieda" } }),
        Popup<GuildLevelUpNotification>(static () => new GuildLevelUpNotificationData { Id = "sample", Level = 4 }, "alert_button_great"),
        Popup<GuildMemberLevelUpNotification>(static () => new GuildMemberLevelUpNotificationData { Level = 1 }, "alert_button_great"),
    ];

    private static IGuildManager Guilds => ServiceLocator.GetService<IGuildManager>();

    /// <summary>With the player's own diamonds, if he has enough.</summary>
    public override IEnumerator? InitializeWindows()
    {
        var price = CreateGuildRequest.CalcPrice(Currency.Premium);
        if (Guilds.Guild is not null || ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(price) != PaymentFailure.None) yield break;
        ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new CreateGuildRequest("The Paper Lions", "EN", price.Currency));
        yield return Wait.Until(static () => Guilds.Guild is not null);
    }
}
