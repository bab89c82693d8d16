/*
 * Shows a panel with the owner's name and a way home while the player is in a guild member's park.
 * Init hides it and subscribes to messages: a park switch shows or hides it and fills in the name,
 * and the end of the loading screen enables the button. Leave hands the journey home to the member
 * manager, which also holds the name shown here.
 */
using Halvorn.Core.Application;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Lies over the park of a guild member: whose it is, and the way home.</summary>
public class GuildMemberParkUi : ViewModelBehavior
{
    private IGuildManager guilds = null!;

    public SceneObject ForeignParkUi = null!;
    public Button CloseButton = null!;
    public Text MemberName = null!;

    [Operation]
    public void Leave()
    {
        // Stops a second click from starting the journey home again while the first is under way.
        CloseButton.Interactable = false;
        guilds.GetMemberManager().ReturnToOwnZaz();
    }

    protected override void registerServices()
    {
        base.registerServices();
        guilds = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ForeignParkUi.ActiveSelf = false;
        ListenTo<ParkSwitchedMessage>(message => OnParkSwitched(message.New.Type));
        // Nobody turns back before he has arrived.
        ListenTo<LoadingScreenHiddenMessage>(_ => CloseButton.Interactable = true);
        ListenTo<DeInitializeApplicationMessage>(_ => ForeignParkUi.ActiveSelf = false);
    }

    private void OnParkSwitched(InstanceType park)
    {
        ForeignParkUi.ActiveSelf = park == InstanceType.GuildMember;
        if (park != InstanceType.GuildMember) return;
        CloseButton.Interactable = false;
        // VisitGuildMember has stored the name before travelling, so it can be read here.
        MemberName.Content = guilds.GetMemberManager().CurrentlyVisitedUsername ?? "";
    }
}
