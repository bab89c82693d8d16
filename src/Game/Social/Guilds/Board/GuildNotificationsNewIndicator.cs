using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Board;

/// <summary>A mark that is there as long as the board has entries that the player hasn't seen.</summary>
public sealed class GuildNotificationsNewIndicator : ViewModelBehavior
{
    public SceneObject IndicatorBase = null!;

    protected override void Init()
    {
        base.Init();
        ListenTo<GuildNotificationsReadyForUpdateMessage>(_ => Refresh());
        ListenTo<GuildNotificationsFetchedMessage>(_ => Refresh());
        Refresh();
    }

    private void Refresh() =>
        IndicatorBase.ActiveSelf = Services.GetService<IGuildManager>().GetNotificationManager().NotificationsOutdatedAfterLogin;
}
