/*
 * Ties a visitor's entity to the friend behind it. All answers are read from data.Friend at the
 * moment they are needed, so UpdateFriendData can swap in newer data without rebuilding the
 * entity. UpdateSimulation turns three pins on or off, and CommitPinAction carries out what the
 * clicked pin stands for. The context menu offers the same visit and conversation by buttons, and
 * adds the profile. Views are opened by publishing a Navigate to the friends window.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.Visitors;

/// <summary>A friend in the player's park: his name over his head, what he has for the player, and what the player can do about him.</summary>
public sealed class FriendVisitorDataProvider(FriendVisitorData data, IMessageBus bus, PinModule pinModule)
    : IGameEntityModule, IContextMenuProvider, IContextMenuButtonProvider, ISimulationListener, IPinActionHandler, IRenderListenerModule
{
    /// <summary>
    /// Kept in fields because the same configs are used twice: UpdateSimulation sets them, and
    /// CommitPinAction tells by comparison which one was clicked.
    /// </summary>
    private readonly PinConfig
        giftPin = Pin("friend_gift_pin", "geschenke_blau", depth: 11),
        messagePin = Pin("friend_message_pin", "envelope_full", depth: 12),
        helpedPin = Pin("friend_helped_pin", "2_hearts_l_grey", depth: 13);

    public FriendVisitorData Data => data;
    public GameEntity Owner { get; set; } = null!;
    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => typeof(FriendVisitorContextMenu);

    private static IFriendsManager Friends => ServiceLocator.GetService<IFriendsManager>();

    /// <summary>
    /// The two directions are easily confused: HasHelped is the friend's help for the player,
    /// WasHelped the player's help for him.
    /// </summary>
    private bool HasHelped => data.Friend.Relation.FriendHelped(data.Friend.Id);
    private bool WasHelped => data.Friend.Relation.HelpedFriend(data.Friend.Id);

    /// <summary>The left heart is the player's, the right one his.</summary>
    public string GetHelpIcon() => (HasHelped, WasHelped) switch
    {
        (true, true) => "2_hearts_pink",
        (true, false) => "2_hearts_l_grey",
        (false, true) => "2_hearts_r_grey",
        _ => "2_hearts_grey",
    };

    /// <summary>
    /// Pins and menu follow when they next read the data. The name over his head is written only in
    /// OnRendererInit.
    /// </summary>
    public void UpdateFriendData(IFriend friend) => data.Friend = friend;

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig() =>
    [
        new()
        {
            // Can't be clicked once the player has helped him, the same condition that takes the
            // helped pin away.
            Icon = GetHelpIcon(), ToolTip = Loca.Get("tt_context_menu_visit_friend"), Priority = (float)ContextMenuButtonPriority.Highest,
            Enabled = !WasHelped, ClickDelegate = _ => Friends.Visits.VisitFriend(data.Friend),
        },
        new() { Icon = "envelope_full", ToolTip = Loca.Get("tt_context_menu_write_friend"), ClickDelegate = _ => ShowMessages() },
        new()
        {
            Icon = "icon_info", ToolTip = Loca.Get("tt_context_menu_show_friend"), Color = ContextMenuButtonColor.Blue,
            Priority = (float)ContextMenuButtonPriority.Lowest, ClickDelegate = _ => ShowFriend(showMessages: false),
        },
    ];

    public void ShowMessages() => ShowFriend(showMessages: true);

    public void AdvanceSimulation(ParkState state) { }

    public void UpdateSimulation()
    {
        // Each pin is set to true or false on every update, so it also disappears here once its
        // reason is gone.
        pinModule.SetPin(giftPin, Friends.Gifts.FriendHasGift(data.Friend));
        pinModule.SetPin(messagePin, Friends.Messages.FriendHasUnreadMessages(data.Friend));
        // A reminder to return the favour: shown if he has helped and the player hasn't, and gone
        // as soon as both have.
        pinModule.SetPin(helpedPin, HasHelped && !WasHelped);
    }

    public void CommitPinAction(PinConfig config)
    {
        // A config that is none of the three does nothing.
        if (config == giftPin) Friends.Gifts.CollectGiftsOfFriend(data.Friend);
        else if (config == messagePin) ShowMessages();
        else if (config == helpedPin) Friends.Visits.VisitFriend(data.Friend);
    }

    public void OnRendererInit()
    {
        // Without a mesh renderer, a figure or a text below it, he goes without a name.
        if (Owner.Renderer is MeshRenderModule { TemplateInstance: { } figure } && figure.FindBelow<Text>() is { } label)
            label.Content = data.Friend.Name;
    }

    public void OnRendererDeInit() { }

    /// <summary>
    /// Takes a new action each time, as the window clears SelectedFriend once it has shown him.
    /// </summary>
    private void ShowFriend(bool showMessages) => bus.Publish(
        new Navigate(this, typeof(FriendsWindow), mode: WindowMode.None, windowAction: new FriendsWindowAction(data.Friend, showMessages)));

    private static PinConfig Pin(string type, string icon, int depth) =>
        new(type, PinBaseType.OrangePin) { IconName = icon, Depth = depth };
}
