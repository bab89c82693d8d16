using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>
/// Shows the pins that providers ask for, one for each of them, and keeps them in their places. A park has many hundreds of them: those
/// whose things are out of sight have no view until the camera comes near.
/// </summary>
public sealed class PinUIRenderManager : ViewModelBehavior
{
    /// <summary>A park that has just been loaded asks for dozens at once.</summary>
    private const int PIN_SPAWN_LIMIT_PER_FRAME = 10;

    /// <summary>Pins are made ready while they are so far outside of the window, as shares of it.</summary>
    private const float Margin = 0.1f;

    private const float PopInTime = 0.6f, PopOutTime = 0.3f, FarScale = 0.85f;

    /// <summary>So far before the camera, a burst is as large as a pin.</summary>
    private const float BurstDistance = 10;

    public SceneObject NormalSortingPinLayer = null!, HighSortingPinLayer = null!;

    private readonly Dictionary<IPinProvider, Place> places = [];
    private readonly Queue<Place> toShow = [];
    private readonly List<Place> toDelete = [];
    private readonly HashSet<Pin> shown = [];
    private readonly HashSet<object> hiders = [];
    private readonly PinShelf shelf;
    private readonly PinCrowds crowds = new();

    /// <summary>Those whose pins have no view, since their things are out of sight.</summary>
    private readonly HashSet<Place> away = [];

    private IInputManager input = null!;

    public PinUIRenderManager() => shelf = new(OnClicked, OnDisappeared);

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
        away.Remove(place);
        Enqueue(place);
    }

    public void HidePin(PinConfig config)
    {
        if (PlaceOf(config.PinProvider) is { } place) Hide(place, config);
    }

    public void HideAllPins(IPinProvider provider)
    {
        if (PlaceOf(provider) is not { } place) return;
        Forget(place);
        for (var i = place.Views.Count - 1; i >= 0; i--) PopOut(place.Views[i]);
    }

    /// <summary>It is shown, or about to be.</summary>
    public bool IsPinVisible(PinConfig config) => PlaceOf(config.PinProvider)?.Accepted == config;

    /// <summary>What a provider shows, also if it is out of sight; none as long as it waits for its turn.</summary>
    public Pin? PinOf(IPinProvider provider)
    {
        if (PlaceOf(provider) is not { Waiting: false, Accepted: { } config } place) return null;
        if (away.Contains(place)) Spawn(place, config);
        return place.ViewOf(config.PinBaseType);
    }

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
        foreach (var view in place.Views)
            view.Anchor.Object.Destroy();
        toDelete.Clear();
        for (var count = 0; count < PIN_SPAWN_LIMIT_PER_FRAME && toShow.TryDequeue(out var place);)
        {
            place.Waiting = false;
            if (place.Accepted is not { } config) continue;
            if (IsNear(place.Provider, config))
            {
                Spawn(place, config);
                count++;
            }
            else LoseSight(place, config);
        }
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (hiders.Count > 0) return;
        foreach (var view in shown)
        {
            view.Anchor.UpdatePosition();
            if (!IsNear(view.Anchor.InfoProvider!, view.Config)) Leave(view);
        }
        crowds.Thin(shown);
        foreach (var place in away)
            if (IsNear(place.Provider, place.Accepted!)) Enqueue(place);
    }

    /// <summary>Who places, moves or paints something means what is behind the pins.</summary>
    private void OnInputModeChanged(object? sender, EventArgs change) =>
        SetHidden(input, input.GetCurrentInputMode() is ICommittableInputMode);

    private Place? PlaceOf(IPinProvider? provider) => provider is null ? null : places.GetValueOrDefault(provider);

    private void Enqueue(Place place)
    {
        if (place.Waiting) return;
        place.Waiting = true;
        toShow.Enqueue(place);
    }

    /// <summary>The pin could be seen now, or soon.</summary>
    private bool IsNear(IPinProvider provider, PinConfig config)
    {
        if (config.ShowOffSceen || World.System<RenderStage>().MainCamera is not { } camera) return true;
        var place = camera.ToViewport(provider.GetPinPosition());
        var up = place.Y + config.OffsetY / Object.Find<Element>()!.Height;
        return place is { Z: > 0, X: > -Margin and < 1 + Margin } && up is > -Margin and < 1 + Margin;
    }

    /// <summary>The camera has left its thing behind.</summary>
    private void Leave(Pin view)
    {
        if (PlaceOf(view.Anchor.InfoProvider) is { Waiting: false } place && place.Accepted == view.Config) LoseSight(place, view.Config);
        PutAway(view);
    }

    /// <summary>The pin is there again when the camera comes, unless it was for a moment only.</summary>
    private void LoseSight(Place place, PinConfig config)
    {
        if (float.IsInfinity(config.LifeTime)) away.Add(place);
        else Forget(place);
    }

    private void Spawn(Place place, PinConfig config)
    {
        // Who comes back into sight has had his pin all along.
        var arrives = !away.Remove(place);
        var layer = config.Sorting is PinSorting.High ? HighSortingPinLayer : NormalSortingPinLayer;
        if (place.ViewOf(config.PinBaseType) is not { } view) place.Views.Add(view = shelf.Take(config.PinBaseType, layer));
        var anchor = view.Anchor;
        if (anchor.Object.Parent != layer) anchor.Object.MoveTo(layer, keepPlace: false);
        (anchor.InfoProvider, anchor.Crowded) = (place.Provider, false);
        (anchor.ManualOffsetX, anchor.ManualOffsetY) = (config.OffsetX, config.OffsetY + ((place.Provider as PinModule)?.Lift ?? 0));
        (anchor.MinScale, anchor.MaxScale) = (FarScale * config.Scale, config.Scale);
        (anchor.ShowOnScreen, anchor.DoKeepInBounds) = (config.ShowOnScreen, config.ShowOffSceen);
        view.Config = config;
        view.Init();

        anchor.Object.ActiveSelf = view.Object.ActiveSelf = true;
        shown.Add(view);
        if (anchor.Object.Active) anchor.UpdatePosition(forceUpdate: true);
        PopIn(view, seen: arrives && view.Object.Active);
    }

    private static void PopIn(Pin view, bool seen)
    {
        var stays = float.IsInfinity(view.LifeTime);
        if (seen && stays) view.Object.Find<PinMarker>()?.Drop();
        if (view.Object.Find<AppearingEffects>() is not { } effects) return;
        var half = MathF.Min(view.LifeTime / 2, 1);
        (effects.PopInTime, effects.PopOutTime) = stays ? (PopInTime, PopOutTime) : (half, half);
        effects.AppeareanceTimeLimit = stays ? -1 : view.LifeTime;
        effects.Init();
        effects.PopIn(animate: seen);
    }

    /// <summary>A pin answers for all for which it stands.</summary>
    private bool OnClicked(Pin view)
    {
        var behind = PinCrowds.Behind(view, shown);
        if (!Answer(view)) return false;
        foreach (var other in behind) Answer(other);
        return true;
    }

    private bool Answer(Pin view)
    {
        var config = view.Config;
        // What is on its way out has been dealt with.
        if (PlaceOf(view.Anchor.InfoProvider) is not { } place || place.Accepted != config) return false;
        // Windows make way when they hear of it, and one that the pin opens mustn't.
        Bus.Publish(new PinClickedMessage(this, config.PinType));
        place.Provider.PinClicked(config);
        if (config.RemoveOnClick) Hide(place, config);
        return true;
    }

    private void Hide(Place place, PinConfig config)
    {
        if (place.Accepted?.PinType == config.PinType) Forget(place);
        for (var i = place.Views.Count - 1; i >= 0; i--)
        {
            if (place.Views[i] is not { Object.ActiveSelf: true } view || view.PinType != config.PinType) continue;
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

    private void OnDisappeared(AppearingEffects effects)
    {
        var view = effects.Object.Find<Pin>()!;
        PutAway(view);
        // Its time is over, unless it was asked for again while it shrank.
        if (PlaceOf(view.Anchor.InfoProvider) is { Waiting: false } place && place.Accepted == view.Config) Forget(place);
    }

    private void PutAway(Pin view)
    {
        view.Object.Find<AppearingEffects>()?.Stop();
        view.Anchor.Object.ActiveSelf = view.Object.ActiveSelf = false;
        shown.Remove(view);
        // What belonged to a thing that is gone goes as well.
        if (PlaceOf(view.Anchor.InfoProvider)?.Views.Remove(view) == true) shelf.PutBack(view);
    }

    /// <summary>It has nothing to show any more.</summary>
    private void Forget(Place place)
    {
        place.Accepted = null;
        away.Remove(place);
    }

    /// <summary>The views stay for the rest of the frame, so that a pin whose click has removed its thing still bursts.</summary>
    private void Remove(Place? place)
    {
        if (place is null) return;
        places.Remove(place.Provider);
        Forget(place);
        foreach (var view in place.Views) shown.Remove(view);
        toDelete.Add(place);
    }

    private void RemoveAll()
    {
        foreach (var place in places.Values.ToArray()) Remove(place);
        toShow.Clear();
        shelf.Clear();
        SetHidden(this, false);
    }

    /// <summary>What belongs to one provider.</summary>
    private sealed class Place(IPinProvider provider)
    {
        public IPinProvider Provider => provider;

        /// <summary>What is seen of it: its pin, and others that still shrink away.</summary>
        public List<Pin> Views { get; } = [];

        /// <summary>The pin that it shows, or is about to.</summary>
        public PinConfig? Accepted { get; set; }

        /// <summary>It stands in the queue.</summary>
        public bool Waiting { get; set; }

        public Pin? ViewOf(PinBaseType type)
        {
            foreach (var view in Views)
                if (view.Look == type) return view;
            return null;
        }
    }
}
