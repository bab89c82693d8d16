using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Features.Crafting.Parts;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Achievements.Views;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>
/// The menu over the park: a button that unfolds a column of others. A new window gets its line in the file "hud/MenuButtons", and the
/// operation here that opens it.
/// </summary>
public sealed class MenuButtons : ViewModelBehavior
{
    private const float UnfoldTime = 0.33f, TurnTime = 0.165f, Swelling = 0.1f, SwellingTime = 1.5f;

    /// <summary>Whoever opens one of these from elsewhere sees the menu that they belong to.</summary>
    private static readonly string[] MENU_WINDOW_TYPES =
        ["BoosterWindow", "WarehouseWindow", "ShopWindow", "FriendsWindow", "ProductPartsWindow", "BankWindow"];

    private Tween? unfolding;
    private UnlockableGameObject[] unlockables = [];
    private IInputManager input = null!;
    private bool askedToRecruit, placing, madeRoom, unfoldedByWindow;
    private double toggled;

    public Panel ButtonContainer = null!;
    public IconButton MenuToggleButton = null!;
    public Image AdvisorFace = null!;

    /// <summary>What the player gains flies to these. While one can't be seen, it flies to the button that unfolds the menu.</summary>
    public Element? WarehouseButton, PartsButton, BoosterButton, FriendsButton;

    /// <summary>These stand there while the column is folded.</summary>
    public SceneObject SettingsButton = null!, CrossPromoButton = null!;

    /// <summary>Each covers a button in its indoor park, as long as that park's own cards or parts are locked.</summary>
    public SceneObject? TerraBoosterLock, AquaBoosterLock, NoctaBoosterLock, TerraPartsLock, AquaPartsLock, NoctaPartsLock;

    public static MenuButtons? Instance { get; private set; }

    /// <summary>From the middle of the canvas.</summary>
    public static Vector2 WAREHOUSE_DROP_LOCATION => DropLocation(Instance?.WarehouseButton);

    /// <inheritdoc cref="WAREHOUSE_DROP_LOCATION"/>
    public static Vector2 PARTS_DROP_LOCATION => DropLocation(Instance?.PartsButton);

    /// <inheritdoc cref="WAREHOUSE_DROP_LOCATION"/>
    public static Vector2 BOOSTER_DROP_LOCATION => DropLocation(Instance?.BoosterButton);

    /// <inheritdoc cref="WAREHOUSE_DROP_LOCATION"/>
    public static Vector2 FRIENDS_DROP_LOCATION => DropLocation(Instance?.FriendsButton);

    public bool Unfolded { get; private set; }

    /// <summary>The way to the advisor is open. It isn't while the player has food or medicine in his hand.</summary>
    public bool AdvisorButtonActive { get; private set; } = true;

    [Operation]
    public void ToggleButtons()
    {
        // The second half of a double click would undo what the first has done.
        if (World.Clock.Time - toggled < UnfoldTime) return;
        toggled = World.Clock.Time;
        ToggleButtons(!Unfolded);
    }

    /// <param name="active">It is to be unfolded.</param>
    /// <param name="onAnimationDone">Called when it is.</param>
    /// <param name="hideAllWindows">Open windows close.</param>
    public void ToggleButtons(bool active, Action? onAnimationDone = null, bool hideAllWindows = true)
    {
        if (active == Unfolded)
        {
            onAnimationDone?.Invoke();
            return;
        }
        (Unfolded, madeRoom, unfoldedByWindow) = (active, false, false);
        // The player is about to choose. What comes by itself would take his click.
        if (active) FreeMoment.Instance?.BeginAnew();
        SettingsButton.ActiveSelf = CrossPromoButton.ActiveSelf = !active;
        Move(onAnimationDone);
        if (!hideAllWindows) return;
        Bus.Publish(new CloseCurrentWindowMessage(this));
        Bus.Publish(new HideAllWindowsMessage(this));
    }

    [Operation]
    public void ShowWarehouse() => Bus.Publish(new Navigate(this, typeof(WarehouseWindow), mode: WindowMode.ShowAdvisor));

    [Operation]
    public void ShowShop() => Services.GetService<IShopManager>().OpenShop();

    [Operation]
    public void ShowTradeWindow() => Bus.Publish(new Navigate(this, typeof(ProductPartsWindow)));

    [Operation]
    public void ShowBoosters() => Services.GetService<IBoosterManager>().OpenBoosterWindow();

    /// <summary>Who could win something by bringing others into the game is asked to do so, once a run.</summary>
    [Operation]
    public void ShowFriends()
    {
        Services.GetService<FriendsService>().sendRequests = 0;
        var recruiting = !askedToRecruit
            && Services.GetService<IUserManager>().User.RecruitData is null or { RecruitPoints: < FriendsRecruitWindow.MostPoints };
        askedToRecruit |= recruiting;
        Bus.Publish(new Navigate(this, recruiting ? typeof(FriendsRecruitWindow) : typeof(FriendsWindow), mode: WindowMode.None));
    }

    [Operation]
    public void ShowTasks() => Bus.Publish(new Navigate(this, typeof(TaskWindow)));

    [Operation]
    public void ShowAchievements() => Bus.Publish(new Navigate(this, typeof(AchievementWindow), mode: WindowMode.None));

    [Operation]
    public void ShowSettings() => Bus.Publish(new Navigate(this, typeof(InfoWindow)));

    [Operation]
    public void FocusAdvisor()
    {
        var parks = Services.GetService<IInstanceManager>();
        if (!AdvisorButtonActive || !parks.IsOwn || !Services.GetService<IInputManager>().IsDefaultInputMode()) return;
        var target = parks.Current.ParkManager.ShownType == ParkType.Rehab
            ? Services.GetService<ITicketOfficeManager>().TicketOffice : Services.GetService<IHintsManager>().Advisor3D;
        if (target is null) return;
        Bus.Publish(new FocusMessage(target.Spatial.Cell, this));
        Bus.Publish(new HideContextMenuMessage(this));
        target.GetModule<EntityInteractionModule>()?.Interact(InteractionType.Click);
    }

    [Operation]
    public void OnTerraBoosterClick() => ExplainLock("terra_booster_locked_text", "terra_booster_locked_title");

    [Operation]
    public void OnTerraPartsClick() => ExplainLock("terra_parts_locked_text", "terra_parts_locked_title");

    /// <summary>Lets the buttons of the column swell for a moment, so that the player notices them.</summary>
    [Operation]
    public void OnScaleChildrenButtons()
    {
        foreach (var button in ButtonContainer.Object.FindAllBelow<Control>())
            World.System<Tweens>().Start(button, SwellingTime, share => button.Zoom = 1 + Swelling * share)
                .Ease(Easing.Punch).OnDone(() => button.Zoom = 1);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Instance = this;
        AdvisorFace.ShowIcon(Icons.ADVISOR_SMALL);
        ButtonContainer.Transform.LocalScale = new(1, 0, 1);
        // A feature may open before the column was ever unfolded.
        unlockables = [.. ButtonContainer.Object.FindAllBelow<UnlockableGameObject>(hidden: true)];
        foreach (var unlockable in unlockables) unlockable.Follow();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleMenuButtonsMessage>(message => ToggleButtons(message.Show));
        ListenTo<ToggleAdvisorButtonMessage>(_ => AdvisorButtonActive = !AdvisorButtonActive);
        ListenTo<ParkSwitchedMessage>(_ => ToggleButtons(false));
        ListenTo<CompleteParkHandledMessage>(_ => CheckLocks());
        ListenTo<UnlockedObjectMessage>(_ => CheckLocks());
        CheckLocks();
        ListenTo<Navigate>(message =>
        {
            if (Unfolded || message.Action != NavigateAction.Show || !MENU_WINDOW_TYPES.Contains(message.ScreenType.Name)) return;
            ToggleButtons(true, hideAllWindows: false);
            unfoldedByWindow = true;
        });
        ListenTo<WindowClosedMessage>(_ => FoldAfterWindow());
        // A tool may have hidden all of this before it closed the window.
        FoldAfterWindow();
        input = Services.GetService<IInputManager>();
        input.OnInputModeChanged += MakeRoom;
    }

    protected override void DeInit()
    {
        base.DeInit();
        input.OnInputModeChanged -= MakeRoom;
    }

    protected override void Dipose()
    {
        base.Dipose();
        foreach (var unlockable in unlockables) unlockable.StopFollowing();
        if (Instance == this) Instance = null;
    }

    /// <summary>Whoever wanted only the window gets his whole view of the park back.</summary>
    private void FoldAfterWindow()
    {
        if (unfoldedByWindow && Services.GetService<INavigator>().CurrentNavigate is null) ToggleButtons(false, hideAllWindows: false);
    }

    private static Vector2 DropLocation(Element? button) => Instance is { } menu
        ? WorldGUIUtils.Element2UIPosition(menu.Unfolded && button is not null ? button : menu.MenuToggleButton) : default;

    /// <summary>The column covers no park in which something is placed, and comes back afterwards.</summary>
    private void MakeRoom(object? sender, EventArgs change)
    {
        var before = placing;
        placing = input.GetCurrentInputMode() is ICommittableInputMode;
        if (placing == before || !(placing ? Unfolded : madeRoom)) return;
        var comesBack = placing && !unfoldedByWindow;
        ToggleButtons(!placing, hideAllWindows: false);
        madeRoom = comesBack;
    }

    private void ExplainLock(string text, string title) => ShowPopup(Loca.Get(text), Loca.Get(title), "char_advisorcontemplative_medium");

    private void CheckLocks()
    {
        Check(TerraBoosterLock, ParkType.Terra, UnlockableFeature.TerraBooster);
        Check(TerraPartsLock, ParkType.Terra, UnlockableFeature.TerraParts);
        Check(AquaBoosterLock, ParkType.Aqua, UnlockableFeature.AquaBooster);
        Check(AquaPartsLock, ParkType.Aqua, UnlockableFeature.AquaParts);
        Check(NoctaBoosterLock, ParkType.Nocta, UnlockableFeature.NoctaBooster);
        Check(NoctaPartsLock, ParkType.Nocta, UnlockableFeature.NoctaParts);

        void Check(SceneObject? overlay, ParkType park, UnlockableFeature feature) => overlay?.ActiveSelf =
            Services.GetService<IInstanceManager>().Current.ParkManager.ParkData?.ParkType == park
            && !Services.GetService<IUnlockManager>().IsFeatureUnlocked(feature);
    }

    /// <summary>The column grows out of the button above it, which turns meanwhile.</summary>
    private void Move(Action? onDone)
    {
        var (from, to, column) = (ButtonContainer.Transform.LocalScale.Y, Unfolded ? 1 : 0, ButtonContainer);
        MenuToggleButton.Icon = Unfolded ? "close" : "menu";
        World.System<Tweens>().Start(MenuToggleButton, Unfolded ? -180 : 180, 0, TurnTime, degrees =>
            MenuToggleButton.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180));

        unfolding?.Cancel(callDone: true);
        column.Object.ActiveSelf = true;
        unfolding = World.System<Tweens>().Start(column, from, to, UnfoldTime, share => column.Transform.LocalScale = new(1, share, 1))
            .Ease(Unfolded ? Easing.OutBack : Easing.InCubic)
            .OnDone(() =>
            {
                column.Object.ActiveSelf = Unfolded;
                onDone?.Invoke();
            });
    }
}
