using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>Shows its sign while there are letters to the guild that nobody has looked at.</summary>
public class GuildInvitesNewIndicator : ViewModelBehavior
{
    public SceneObject IndicatorBase = null!;

    protected override void Init()
    {
        base.Init();
        ListenTo<NewGuildInvitesAvailableMessage>(_ => Refresh());
        ListenTo<AllGuildInvitesReceivedMessage>(_ => Refresh());
        Refresh();
    }

    private void Refresh() => IndicatorBase.ActiveSelf = Services.GetService<IGuildManager>().GetInviteManager().NewInvitesAvailable;
}
