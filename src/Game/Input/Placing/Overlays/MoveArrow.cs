using System.Numerics;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>A button that lies on the ground beside what is being placed, and bounces away from it.</summary>
public sealed class MoveArrow : Component
{
    private const float ArrowPeriod = 0.25f, ArrowMagnitude = 0.2f;

    private readonly IInputManager input = ServiceLocator.GetService<IInputManager>();
    private Vector3 rest;
    private bool stayed;

    public IconButton Button = null!;

    /// <summary>In cells.</summary>
    public Vector2 Direction { get; set; }

    /// <summary>It doesn't run away from the pointer, so that the next click hits it again.</summary>
    private bool Stays => Object.ActiveSelf && Button.State is State.Hover or State.Pressed;

    public void Show(Vector3 place, float scale, bool invalid)
    {
        rest = place;
        if (!Stays) Transform.LocalPosition = place;
        Transform.LocalScale = new(scale);
        Button.Style = invalid ? Theme.Tones.Red : Theme.Tones.Green;
        Object.ActiveSelf = true;
    }

    [Operation]
    public void OnClicked() => ServiceLocator.GetService<IMessageBus>().Publish(new MoveArrowClickedMessage(this, Direction));

    /// <summary>It lies flat, and so points the same way however one looks at it.</summary>
    protected override void OnCreate() => Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    protected override void OnLateUpdate(float seconds)
    {
        // While the thing hangs on the pointer, its arrows would get in between.
        Button.BlocksPointer = input.GetCurrentInputMode() is not IPointerFollowingInputMode { FollowsPointer: true };
        // The opposite one passes below it when the thing moves on.
        Object.Find<SceneCanvas>()!.Order = Stays ? -1 : -2;
        var left = stayed && !Stays;
        stayed = Stays;
        if (left) ServiceLocator.GetService<IMessageBus>().Publish(new MoveArrowLeftMessage(this));
        if (stayed) return;

        var away = MathF.Abs((float)Math.Sin(World.Clock.Time / ArrowPeriod)) * Transform.LocalScale.X * ArrowMagnitude;
        Transform.LocalPosition = rest + new Vector3(Direction.X, 0, Direction.Y) * away;
    }
}
