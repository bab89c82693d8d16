using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>Shows the pins that providers ask for, one for each of them, and keeps them in their places.</summary>
public sealed class PinUIRenderManager : ViewModelBehavior
{
    /// <summary>A park that has just been loaded asks for hundreds at once.</summary>
    private const int PIN_SPAWN_LIMIT_PER_FRAME = 10;

    private const float PopInTime = 0.6f, PopOutTime = 0.3f, FarScale = 0.85f;

    /// <summary>So far before the camera, a burst is as large as a pin.</summary>
    private const float BurstDistance = 10;

    public SceneObject NormalSortingPinLayer = null!, HighSortingPinLayer = null!;

    private readonly Dictionary<IPinProvider, Place> places = [];
    private readonly Dictionary<PinBaseType, Template> templates = [];
    private readonly Queue<Place> toShow = [];
    private readonly List<Place> toDelete = [];
    private readonly HashSet<EntityInfoComponent> shown = [];
    private readonly HashSet<object> hiders = [];
    private IInputManager input = null!;

    public static PinUIRenderManager? Instance { get; private set; }

    /// <summary>It takes the place of its provider's pin, unless that one has a greater depth.</summary>
    public void ShowPin(PinConfig config)
    {
        var provider = config.PinProvider ?? throw new ArgumentException($"The pin \"{config.PinType}\" belongs to nobody.");
        if (!places.TryGetValue(provider, out var place)) places[provider] = place = new Place(provider);
        if (place.Accepted is { } present)
        {
            if (present == config || present.Depth > config.Depth) return;
            Hide(place, present);
        }
        place.Accepted = config;
        if (place.Waiting) return;
        place.Waiting = true;
        toShow.Enqueue(place);
    }

    public void HidePin(PinConfig config)
    {
        if (PlaceOf(config.PinProvider) is { } place) Hide(place, config);
    }

    public void HideAllPins(IPinProvider provider)
    {
        if (PlaceOf(provider) is not { } place) return;
        place.Accepted = null;
        foreach (var view in place.Views.Values) PopOut(view);
    }

    /// <summary>It is shown, or about to be.</summary>
    public bool IsPinVisible(PinConfig config) => PlaceOf(config.PinProvider)?.Accepted == config;

    /// <summary>What a provider shows; none as long as it waits for its turn.</summary>
    public Pin? PinOf(IPinProvider provider) =>
        PlaceOf(provider) is { Waiting: false, Accepted: { } config } place ? place.Views.GetValueOrDefault(config.PinBaseType) : null;

    /// <summary>No pin is seen until all who have hidden them show them again.</summary>
    public void SetHidden(object by, bool hidden)
    {
        if (hidden) hiders.Add(by);
        else hiders.Remove(by);
        NormalSortingPinLayer.ActiveSelf = HighSortingPinLayer.ActiveSelf = hiders.Count == 0;
    }

    protected override void Init()
    {
        base.Init();
        Instance = this;
        input = Services.GetService<IInputManager>();
        input.OnInputModeChanged += OnInputModeChanged;
        ListenTo<ShowPinMessage>(message => ShowPin(message.Config));
        ListenTo<HidePinMessage>(message => HidePin(message.Config));
        ListenTo<HideAllPinsMessage>(message => HideAllPins(message.Provider));
        ListenTo<PinProviderRemovedMessage>(message => Remove(PlaceOf(message.Provider)));
        ListenTo<ParkSwitchingMessage>(_ => RemoveAll());
        ListenTo<DeInitializeApplicationMessage>(_ => RemoveAll());
        ListenTo<ContextMenuOpenedMessage>(_ => SetHidden(this, true));
        ListenTo<ContextMenuClosedMessage>(_ => SetHidden(this, false));
    }

    protected override void DeInit()
    {
        base.DeInit();
        input.OnInputModeChanged -= OnInputModeChanged;
        if (Instance == this) Instance = null;
    }

    protected override void OnUpdate(float seconds)
    {
        foreach (var place in toDelete)
        foreach (var view in place.Views.Values)
            view.Anchor.Object.Destroy();
        toDelete.Clear();
        for (var count = Math.Min(toShow.Count, PIN_SPAWN_LIMIT_PER_FRAME); count > 0; count--) Spawn(toShow.Dequeue());
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (hiders.Count > 0) return;
        foreach (var anchor in shown) anchor.UpdatePosition();
    }

    /// <summary>Who places or paints something means what is behind a pin, and a drag that began on one would end his work.</summary>
    private void OnInputModeChanged(object? sender, EventArgs change) =>
        Object.Find<Element>()!.BlocksPointer = input.GetCurrentInputMode() is not ICommittableInputMode;

    private Place? PlaceOf(IPinProvider? provider) => provider is null ? null : places.GetValueOrDefault(provider);

    private void Spawn(Place place)
    {
        place.Waiting = false;
        if (place.Accepted is not { } config) return;
        var layer = config.Sorting is PinSorting.High ? HighSortingPinLayer : NormalSortingPinLayer;
        if (!place.Views.TryGetValue(config.PinBaseType, out var view))
            place.Views[config.PinBaseType] = view = Create(place, config.PinBaseType, layer);
        var anchor = view.Anchor;
        if (anchor.Object.Parent != layer) anchor.Object.MoveTo(layer, keepPlace: false);
        (anchor.ManualOffsetX, anchor.ManualOffsetY) = (config.OffsetX, config.OffsetY);
        (anchor.MinScale, anchor.MaxScale) = (FarScale * config.Scale, config.Scale);
        (anchor.ShowOnScreen, anchor.DoKeepInBounds) = (config.ShowOnScreen, config.ShowOffSceen);
        view.Config = config;
        view.Init();

        anchor.Object.ActiveSelf = view.Object.ActiveSelf = true;
        shown.Add(anchor);
        if (anchor.Object.Active) anchor.UpdatePosition(forceUpdate: true);
        PopIn(view);
    }

    private Pin Create(Place place, PinBaseType type, SceneObject layer)
    {
        var root = layer.Create(type.ToString());
        root.ActiveSelf = false;
        root.Add(new Stack { Pivot = new(0.5f, 0) });
        // What somebody thinks or feels as he walks by mustn't catch the click on a pin that stays.
        if (type is PinBaseType.ThoughtBubble or PinBaseType.MoodPin) root.Index = 0;
        var anchor = root.Add(new EntityInfoComponent { InfoProvider = place.Provider });
        var view = TemplateOf(type).Create(root).Find<Pin>()!;
        (view.Anchor, view.Clicked) = (anchor, _ => OnClicked(place, view));
        var element = view.Object.Find<Element>()!;
        (element.Free, element.Moves, element.Anchor) = (false, true, Spot.Bottom);
        if (view.Object.Find<AppearingEffects>() is { } effects)
            (effects.DestroyAfterwards, effects.DisappearedDelegate) = (false, _ => OnDisappeared(place, view));
        return view;
    }

    private Template TemplateOf(PinBaseType type)
    {
        if (templates.TryGetValue(type, out var known)) return known;
        var exists = Template.Exists($"pins/{type}");
        if (!exists) Log.Warning($"Nobody says what a {type} looks like.");
        return templates[type] = Template.Load($"pins/{(exists ? type : PinBaseType.StandardPin)}");
    }

    private static void PopIn(Pin view)
    {
        var (seen, stays) = (view.Object.Active, float.IsInfinity(view.LifeTime));
        if (seen && stays) view.Object.Find<PinMarker>()?.Drop();
        if (view.Object.Find<AppearingEffects>() is not { } effects) return;
        var half = MathF.Min(view.LifeTime / 2, 1);
        (effects.PopInTime, effects.PopOutTime) = stays ? (PopInTime, PopOutTime) : (half, half);
        effects.AppeareanceTimeLimit = stays ? -1 : view.LifeTime;
        effects.Init();
        effects.PopIn(animate: seen);
    }

    private bool OnClicked(Place place, Pin view)
    {
        var config = view.Config;
        // What is on its way out has been dealt with.
        if (place.Accepted != config) return false;
        // Windows make way when they hear of it, and one that the pin opens mustn't.
        Bus.Publish(new PinClickedMessage(this, config.PinType));
        place.Provider.PinClicked(config);
        if (config.RemoveOnClick) Hide(place, config);
        return true;
    }

    private void Hide(Place place, PinConfig config)
    {
        if (place.Accepted?.PinType == config.PinType) place.Accepted = null;
        foreach (var view in place.Views.Values)
        {
            if (view.PinType != config.PinType || !view.Object.ActiveSelf) continue;
            if (config.IsBurstPin) Burst(view, config.PinEffectColor);
            else PopOut(view);
        }
    }

    private void Burst(Pin view, PinEffectColor colour)
    {
        if (view.Object.Active && World.System<RenderStage>().MainCamera is { } camera)
        {
            var element = view.Object.Find<Element>()!;
            var point = camera.ToWorld(element.ToPixels(new Vector2(element.Width, element.Height) / 2), BurstDistance);
            Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(point, Vector3.Zero, $"PinBurstEffect_{colour}")));
        }
        PutAway(view);
    }

    private void PopOut(Pin view)
    {
        if (!view.Object.Active || view.Object.Find<AppearingEffects>() is not { } effects) PutAway(view);
        else if (!effects.IsClosing) effects.PopOut(destroyAfterwards: false);
    }

    private void OnDisappeared(Place place, Pin view)
    {
        PutAway(view);
        // Its time is over, unless it was asked for again while it shrank.
        if (place.Accepted == view.Config && !place.Waiting) place.Accepted = null;
    }

    private void PutAway(Pin view)
    {
        view.Object.Find<AppearingEffects>()?.Stop();
        view.Anchor.Object.ActiveSelf = view.Object.ActiveSelf = false;
        shown.Remove(view.Anchor);
    }

    /// <summary>The views stay for the rest of the frame, so that a pin whose click has removed its thing still bursts.</summary>
    private void Remove(Place? place)
    {
        if (place is null) return;
        places.Remove(place.Provider);
        place.Accepted = null;
        foreach (var view in place.Views.Values) shown.Remove(view.Anchor);
        toDelete.Add(place);
    }

    private void RemoveAll()
    {
        foreach (var place in places.Values.ToArray()) Remove(place);
        toShow.Clear();
        SetHidden(this, false);
    }

    /// <summary>What belongs to one provider.</summary>
    private sealed class Place(IPinProvider provider)
    {
        public IPinProvider Provider => provider;

        /// <summary>All that were ever made for it; they are used again.</summary>
        public Dictionary<PinBaseType, Pin> Views { get; } = [];

        /// <summary>The pin that it shows, or is about to.</summary>
        public PinConfig? Accepted { get; set; }

        /// <summary>It stands in the queue.</summary>
        public bool Waiting { get; set; }
    }
}
