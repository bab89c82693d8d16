using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Board;
using Halvorn.Fennic.Social.Guilds.Founding;
using Halvorn.Fennic.Social.Guilds.History;
using Halvorn.Fennic.Social.Guilds.Search;

namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>Shows a guild's home, board and history and the search for guilds for their pictures.</summary>
internal sealed class GuildScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(GuildOverviewWindow)),
        new(typeof(GuildNotificationWindow)),
        new(typeof(GuildHistoryWindow)),
        new(typeof(GuildSearchWindow)),
        Popup<GuildInfoNotification>(static () => new GuildInfoNotificationData { GuildId = $"{Guilds.Guild!.Id}" }),
    ];

    private static IGuildManager Guilds => ServiceLocator.GetService<IGuildManager>();

    public override IEnumerator InitializeWindows() => SetupGuildData();

    public override IEnumerator InitializeNotifications() => SetupGuildData();

    /// <summary>Whoever already was in a guild may have no say in it.</summary>
    public static bool May(GuildDeed deed) => Guilds.UserMember?.Role.May(deed) == true;

    /// <summary>
    /// Founds a guild whose members have something to say to each other, unless the player has one. Without a guild, no window of guilds has
    /// anything to show.
    /// </summary>
    public static IEnumerator SetupGuildData()
    {
        if (Guilds.Guild is not null) yield break;
        var price = CreateGuildRequest.CalcPrice(Currency.Premium);
        new GrantFreePremiumCommand((int)price.Amount).Execute();
        ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new CreateGuildRequest("The Paper Lions", "EN", price.Currency));
        yield return Await(static () => Guilds.Guild is not null, "the player has founded a guild");

        var board = Guilds.GetNotificationManager();
        board.SendUserNotification(
            "Welcome, everybody! We feed our animals before ourselves, help each other with the litter, and give what we can spare to the "
            + "guild. Whoever has rabbits to spare: the next contest will want them.", GuildNotificationType.UserMessage);
        yield return null;
        board.SendUserNotification("Who has seen my goat?", GuildNotificationType.UserMessage);
        yield return null;
        board.SendUserNotification(board.GetUnlockedStickers().First(), GuildNotificationType.UserSticker);
    }
}
