using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Input.ContextMenus;

/// <summary>Shows one menu at a time around a thing of the park, and brings the camera there.</summary>
public sealed class ContextMenuManager : ViewModelBehavior
{
    private const float FocusTime = 0.3f, Darkness = 0.55f, DarkeningTime = 0.15f;

    private readonly Dictionary<Type, ContextMenuBase> menus = [];
    private CameraView? darkened, contextMenuCamera;
    private Tween? darkening;

    /// <summary>The open menu has closed.</summary>
    public event ContextMenuClosed? ClosedEvent;

    public ContextMenuBase? CurrentMenu { get; private set; }

    /// <summary>If a menu is open, that one closes and no other opens.</summary>
    public void Show(GameEntity entity, Type contextMenu, IContextMenuConfig? config = null)
    {
        if (CurrentMenu is not null)
        {
            Hide();
            return;
        }
        if (MenuOf(contextMenu) is not { } menu) return;
        config?.OnPreOpen?.Invoke();
        CurrentMenu = menu;
        (menu.Entity, menu.Config, menu.Manager) = (entity, config, this);
        menu.Object.ActiveSelf = true;
        menu.Init();
        // It may have found that it has nothing to show.
        if (CurrentMenu != menu) return;
        Bus.Publish(new ContextMenuOpenedMessage(this));
        var raised = StandsRaised(entity);
        Bus.Publish(new FocusTransformMessage(
            raised ? menu.WorldPosition : menu.WorldPosition with { Y = 0 }, null, this, FocusTime, reset: raised));
        if (menu.UseOverlay) ShowOverlay();
        config?.OnOpened?.Invoke();
    }

    /// <param name="contextMenu">Only if the open one is of this very class; none for any.</param>
    public void Hide(Type? contextMenu = null)
    {
        if (Open(contextMenu) is not { } menu) return;
        // All is put away before anybody hears of it: he may fail, or open the next menu.
        var config = menu.Config;
        CurrentMenu = null;
        HideOverlay();
        menu.Hide();
        Bus.Publish(new ContextMenuClosedMessage(this));
        Bus.Publish(new UnfocusMessage(this));
        ClosedEvent?.Invoke();
        config?.OnClosed?.Invoke();
    }

    /// <summary>The menu stays open, also while it isn't seen.</summary>
    public void SetContextMenuVisibility(bool visible, Type? contextMenu = null) => Open(contextMenu)?.SetContextMenuVisibility(visible);

    protected override void Init()
    {
        base.Init();
        ListenTo<ShowContextMenuMessage>(message => Show(message.Entity, message.ContextMenu, message.Config));
        ListenTo<PrepareHideContextMenuMessage>(_ => CurrentMenu?.PrepareHide());
        ListenTo<HideContextMenuMessage>(message => Hide(message.ContextMenu));
        ListenTo<RefreshContextMenuMessage>(_ => CurrentMenu?.Init());
        ListenTo<SetContextMenuVisibilityMessage>(message => SetContextMenuVisibility(message.Visible, message.ContextMenu));
        ListenTo<Navigate>(message =>
        {
            if (message is { Action: NavigateAction.Show, HideContextMenu: true }) Hide();
        });
        ListenTo<EntitiesRemovedMessage>(message =>
        {
            if (CurrentMenu is { } menu && message.Entities.Contains(menu.Entity)) Hide();
        });
        ListenTo<ParkSwitchStartedMessage>(_ => Hide());
        ListenTo<DeInitializeApplicationMessage>(_ => Discard());
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (darkened is not null) contextMenuCamera!.FieldOfView = darkened.FieldOfView;
    }

    private ContextMenuBase? Open(Type? contextMenu) => contextMenu is null || CurrentMenu?.GetType() == contextMenu ? CurrentMenu : null;

    private ContextMenuBase? MenuOf(Type type)
    {
        if (menus.TryGetValue(type, out var kept)) return kept;
        var file = $"menus/{type.Name}";
        if (Template.Exists(file)) return menus[type] = Template.Load(file).Create(Object).Find<ContextMenuBase>()!;
        Log.Warning($"Nobody says what a {type.Name} looks like.");
        return null;
    }

    /// <summary>It is not on the ground, but on a table in a house or in a basin: the camera has to follow it there.</summary>
    private bool StandsRaised(GameEntity entity)
    {
        if (entity.Renderer.SpriteName == "advisor") return false;
        var park = Services.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate.Type;
        if (park.EnclosureGroundHeight() > 0 && park != ParkType.Ocean) return true;
        var enclosure = entity.GetModule<IEnclosureObjectModule>()?.EnclosureEntity?.GetModule<EnclosureDataProvider>();
        return enclosure?.Template.Type == EnclosureType.Water;
    }

    /// <summary>A second camera draws the entity once more, over the darkened picture of the first.</summary>
    private void ShowOverlay()
    {
        if (World.System<RenderStage>().MainCamera is not { } main) return;
        darkened = main;
        contextMenuCamera = main.Object.Create("ContextMenuCamera").Add(new CameraView
        {
            Order = main.Order + 1, Over = true, Layers = Layers.Mask(ContextMenuBase.Layer), FieldOfView = main.FieldOfView,
            Near = main.Near, Far = main.Far,
        });
        darkening = World.System<Tweens>().Start(this, 0, Darkness, DarkeningTime, dim => main.Dim = dim);
    }

    private void HideOverlay()
    {
        darkening?.Cancel();
        darkened?.Dim = 0;
        contextMenuCamera?.Object.Destroy();
        (darkening, darkened, contextMenuCamera) = (null, null, null);
    }

    /// <summary>The run is over. Nobody is told, and the next one may speak another language.</summary>
    private void Discard()
    {
        var open = CurrentMenu;
        CurrentMenu = null;
        HideOverlay();
        open?.HideAndDestroy();
        foreach (var menu in menus.Values) menu.Object.Destroy();
        menus.Clear();
    }
}
