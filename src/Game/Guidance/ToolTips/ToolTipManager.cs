using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Guidance.ToolTips;

/// <summary>Shows one tooltip at a time on the canvas of its object, as long as the game runs.</summary>
public class ToolTipManager : Component
{
    private const float FadeTime = 0.1f;

    private MessageSubscriptionToken[] subscriptions = [];
    private CanvasRoot canvas = null!;
    private BaseToolTipTrigger? trigger;
    private Vector2 pointsAt, controlWasAt;
    private bool initialized;

    public static ToolTipManager? Instance { get; private set; }

    public BaseToolTipView? CurrentToolTip { get; private set; }

    /// <param name="config">What it says.</param>
    /// <param name="position">The pixel of the window that it points at.</param>
    public void ShowToolTip(IToolTipConfig config, Vector2 position)
    {
        if (!initialized) return;
        HideToolTip();
        var dragging = ServiceLocator.GetService<IInputManager>().GetCurrentInputMode() is DragDropDragMode;
        if (dragging || Create(config.PrefabName) is not { } view)
        {
            config.Trigger?.NotifyHidden();
            return;
        }
        (CurrentToolTip, trigger) = (view, config.Trigger);
        view.SetData(config);
        RepositionToolTip(position);
        World.System<Tweens>().Start(view, FadeTime, share => view.RectTransform.Alpha = share);
        view.RectTransform.Alpha = 0;
    }

    /// <summary>Whoever has shown it.</summary>
    public void HideToolTip()
    {
        trigger?.NotifyHidden();
        CurrentToolTip?.Object.Destroy();
        (CurrentToolTip, trigger) = (null, null);
    }

    /// <summary>Only if it is still that of this trigger.</summary>
    public void HideToolTip(BaseToolTipTrigger asker)
    {
        if (trigger == asker) HideToolTip();
    }

    /// <summary>Only if it is still this one.</summary>
    public void HideToolTip(BaseToolTipView view)
    {
        if (CurrentToolTip == view) HideToolTip();
    }

    /// <summary>Puts it above a pixel, or below the control there if it has no room, and all of it into the window.</summary>
    public void RepositionToolTip(Vector2 position)
    {
        if (CurrentToolTip?.RectTransform is not { } tooltip) return;
        var control = trigger is { Dragging: false } ? trigger.Control : null;
        (pointsAt, controlWasAt) = (position, control?.ToPixels(default) ?? default);
        if (tooltip is Tooltip bubble)
            bubble.PointAt(position, control is null ? position : position with { Y = controlWasAt.Y }, trigger?.Outwards ?? default);
        else
        {
            tooltip.LayoutNow();
            tooltip.Anchor = Spot.BottomLeft;
            tooltip.Position = canvas.FromPixels(position) - new Vector2(tooltip.Width / 2, 0);
        }
        tooltip.Position = KeepInBounds(tooltip, tooltip.Position);
    }

    /// <summary>Moves it by some pixels, even out of the window.</summary>
    public void UpateToolTipPosition(Vector2 delta) =>
        CurrentToolTip?.RectTransform.Position += canvas.FromPixels(delta) - canvas.FromPixels(default);

    /// <summary>Moves a lower left corner into the canvas. Of what is too large, the left and the top stay in sight.</summary>
    protected Vector2 KeepInBounds(Element tooltip, Vector2 start) => new(
        MathF.Max(0, MathF.Min(start.X, canvas.Width - tooltip.Width)), MathF.Min(MathF.Max(0, start.Y), canvas.Height - tooltip.Height));

    protected override void OnCreate()
    {
        (Instance, canvas) = (this, Object.Find<CanvasRoot>()!);
        var bus = ServiceLocator.GetService<IMessageBus>();
        subscriptions =
        [
            bus.Subscribe<UserDataReceivedMessage>(_ => initialized = true),
            bus.Subscribe<DeInitializeApplicationMessage>(_ =>
            {
                initialized = false;
                HideToolTip();
            }),
        ];
        World.System<CanvasStage>().ControlClicked += HideToolTip;
    }

    /// <summary>The tooltip stays with a control that moves, as in a list that is scrolled.</summary>
    protected override void OnLateUpdate(float seconds)
    {
        if (trigger is { Dragging: false } && trigger.Control.ToPixels(default) - controlWasAt is var step && step != default)
            RepositionToolTip(pointsAt + step);
    }

    protected override void OnDestroy()
    {
        World.System<CanvasStage>().ControlClicked -= HideToolTip;
        foreach (var subscription in subscriptions) subscription.Dispose();
        if (Instance == this) Instance = null;
    }

    private BaseToolTipView? Create(string name)
    {
        if (Template.Exists($"tooltips/{name}")) return Template.Load($"tooltips/{name}").Create(Object).Find<BaseToolTipView>();
        Log.Missing($"There is no tooltip \"{name}\".");
        return null;
    }
}
