/*
 * Messages only fill a queue or change flags here; OnUpdate empties the queue, giving each visual
 * effect its canvas before it starts. The window and loading flags feed Visible, whose setter
 * publishes the changes. Template effects without a canvas fall back on Instance, so OnAwake must
 * run before they start.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Starts the effects that others ask for, in their order and never while somebody is still publishing.</summary>
public sealed class EffectManager : ViewModelBehavior
{
    private readonly Queue<IEffect> effects = [];
    private bool windowOpen, loadingScreenActive;

    /// <summary>The canvases of the two layers.</summary>
    public CanvasRoot? RootCanvasRect, OverlayParent;

    public static EffectManager Instance { get; private set; } = null!;

    /// <summary>Nothing covers the park. It is only announced: no effect waits for it.</summary>
    public bool Visible
    {
        get;
        set
        {
            // Visible begins as false, so a loading screen that comes first publishes nothing.
            if (field == value) return;
            field = value;
            Bus.Publish(new ToggleEffectsMessage(this, value));
        }
    }

    protected override void OnAwake() => Instance = this;

    protected override void Init()
    {
        ListenTo<ParkMessage>(_ => SetLoading(false));
        ListenTo<Navigate>(message =>
        {
            windowOpen = message.Action == NavigateAction.Show;
            if (!loadingScreenActive) Visible = !windowOpen;
        });
        ListenTo<PopupClosedMessage>(_ =>
        {
            // Another popup may be waiting, or a window may still be open below; without a
            // PopupManager, none counts as waiting.
            if (!loadingScreenActive && !windowOpen && PopupManager.Instance?.HasNext != true) Visible = true;
        });
        ListenTo<ShowLoadingScreenMessage>(_ => SetLoading(true));
        ListenTo<HideLoadingScreenMessage>(_ => SetLoading(false));
        ListenTo<EffectMessage>(message =>
        {
            if (message.Effect is { } effect) effects.Enqueue(effect);
        });
    }

    protected override void OnUpdate(float seconds)
    {
        // The count is taken once: if two effects wait and the first queues a third, the third
        // starts in the next update, so effects that queue others can't keep this loop running.
        for (var count = effects.Count; count > 0; count--)
        {
            var effect = effects.Dequeue();
            if (effect is IVisualEffect seen && (seen.Layer == EffectLayer.Overlay ? OverlayParent : RootCanvasRect) is { } canvas)
                seen.SetParent(canvas.Object);
            effect.Start();
        }
    }

    private void SetLoading(bool loading) => (loadingScreenActive, Visible) = (loading, !loading);
}
