using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Pins;

/// <summary>The view model of a pin: it shows the icon and takes the click. A subclass shows the <see cref="PinConfig.Data"/>.</summary>
public class Pin : Component, IClickTarget, IPressTarget, IWheelTarget
{
    public Image? IconImage;

    /// <summary>Answers whether the click reached a provider.</summary>
    public Func<Pin, bool>? Clicked { get; set; }

    public PinConfig Config
    {
        get;
        set
        {
            field = value;
            IconImage?.ShowIcon(value.IconName);
        }
    } = null!;

    /// <summary>Keeps it over its provider, from the object above.</summary>
    public EntityInfoComponent Anchor { get; set; } = null!;

    /// <summary>What it was made for, and stays.</summary>
    public PinBaseType Look { get; set; }

    public float LifeTime => Config.LifeTime;
    public bool RemoveOnClick => Config.RemoveOnClick;
    public string PinType => Config.PinType;

    /// <summary>
    /// Each time it is shown, when it has its configuration. It may have told of another thing before: nothing of that must stay.
    /// </summary>
    public virtual void Init() { }

    /// <summary>Does what a click does.</summary>
    public virtual void OnClick()
    {
        if (Config.ClickSound != "") Sounds.PlaySound(Config.ClickSound);
        Clicked?.Invoke(this);
    }

    public virtual void OnClick(Gesture gesture)
    {
        if (gesture.Button is PointerButton.Left && !Config.ClickOnPress) OnClick();
    }

    public virtual void OnPress(Gesture gesture)
    {
        if (gesture.Button is PointerButton.Left && Config.ClickOnPress) OnClick();
    }

    public virtual void OnRelease(Gesture gesture) { }

    /// <summary>A pin that comes under the pointer doesn't stop the zoom.</summary>
    public bool OnWheel(Vector2 steps) => ParkInputComponent.Instance.OnWheel(steps);
}
