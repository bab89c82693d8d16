using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Tweening;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Effects;

namespace Halvorn.Fennic.Ui.Kit.Amounts;

/// <summary>How much there is of something, out of how much there can be.</summary>
public class ProgressBar : Bar
{
    private float internalCurrentAmount, maxAmount, currentAmount;
    private string? customText;
    private bool created;
    private Tween? tween;

    /// <summary>While it moves to another amount: how much of that it shows; 1 when it is there.</summary>
    public event Action<float>? OnTween;

    /// <summary>The amount that it shows as nothing.</summary>
    public float MinAmount
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public float MaxAmount { get => maxAmount; set => UpdateCurrentAndMaxAmount(currentAmount, value); }
    public float CurrentAmount { get => currentAmount; set => UpdateCurrentAndMaxAmount(value, maxAmount); }

    /// <summary>It moves to another amount.</summary>
    public bool Animate { get; set; }

    public float Duration { get; set; } = 1;
    public Easing Easing { get; set; }

    /// <summary>Red while there is little, green when it is full.</summary>
    public bool InterpolateColor { get; set; } = true;

    /// <summary>A bar that is given a tone keeps it, however full it is.</summary>
    public override Tone Style
    {
        get => base.Style;
        set => (base.Style, InterpolateColor) = (value, false);
    }

    public bool ShowAsPercentage { get; set; }

    /// <summary>Numbers with more digits than this are shown as a percentage; 0: none are.</summary>
    public int DynamicLengthCuttoff { get; set; }

    /// <summary>Shown in place of the amounts.</summary>
    public string? CustomText
    {
        get => customText;
        set
        {
            customText = value;
            Refresh();
        }
    }

    /// <summary>Where the amounts are written, if not on the bar.</summary>
    public Text? FillText { get; set; }

    public SceneObject? IconWhenFull { get; set; }

    /// <summary>It hops when the amount changes.</summary>
    public Element? AnimatedIcon { get; set; }

    /// <summary>Lie over the filled part: one while it grows, the other always.</summary>
    public Sparkles? MovingRefillEffect { get; set; }
    public Sparkles? StaticRefillEffect { get; set; }

    /// <summary>What it says about the amounts.</summary>
    public string ProgressLabel { get; private set; } = "";

    public void UpdateCurrentAndMaxAmount(float currentAmount, float maxAmount)
    {
        // Whoever waits for the former amount is told that it is there.
        tween?.Cancel(callDone: true);
        (this.currentAmount, this.maxAmount) = (currentAmount, maxAmount);
        UpdateBar();
    }

    public void UpdateBar()
    {
        if (!created) return;
        tween?.Cancel();
        if (currentAmount != internalCurrentAmount) AnimatedIcon?.Hop();
        if (!Animate || currentAmount <= 0)
        {
            ShowAmount(currentAmount);
            return;
        }
        MovingRefillEffect?.Playing = currentAmount != internalCurrentAmount;
        tween = World.System<Tweens>().Start(this, internalCurrentAmount, currentAmount, Duration, Step).Ease(Easing).OnDone(Arrive);
    }

    public void UpdateStaticEffectEmission(float value) => StaticRefillEffect?.Rate = value;

    /// <summary>Amounts that were set before it was there are shown now.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        created = true;
        MovingRefillEffect?.Playing = false;
        UpdateBar();
    }

    protected override void OnDisable()
    {
        tween?.Cancel();
        base.OnDisable();
    }

    private void Step(float amount)
    {
        ShowAmount(amount);
        OnTween?.Invoke(amount / currentAmount);
    }

    private void Arrive()
    {
        ShowAmount(currentAmount);
        MovingRefillEffect?.Playing = false;
        OnTween?.Invoke(1);
    }

    private void ShowAmount(float amount)
    {
        internalCurrentAmount = amount;
        Refresh();
    }

    private void Refresh()
    {
        var (range, full) = (maxAmount - MinAmount, internalCurrentAmount > 0 && internalCurrentAmount >= maxAmount);
        Value = range > 0 ? (internalCurrentAmount - MinAmount) / range : full ? 1 : 0;
        if (InterpolateColor) base.Style = ToneOf(Value);
        ProgressLabel = customText ?? Describe();
        if (FillText is { } text) text.Content = ProgressLabel;
        else Label = ProgressLabel;
        Vector2 filled = Horizontal ? new(Value, 1) : new(1, Value);
        MovingRefillEffect?.AnchorMax = filled;
        StaticRefillEffect?.AnchorMax = filled;
        IconWhenFull?.ActiveSelf = Value == 1;
    }

    private string Describe()
    {
        var (current, most) = (Whole(internalCurrentAmount), Whole(maxAmount));
        var tooLong = DynamicLengthCuttoff > 0 && Math.Max(current.Length, most.Length) > DynamicLengthCuttoff;
        return ShowAsPercentage || tooLong ? StringUtils.FormatPercent((long)MathF.Round(Value * 100)) : $"{current}/{most}";
    }

    /// <summary>By way of orange: red and green make brown.</summary>
    private static Tone ToneOf(float share) =>
        share < 0.5f ? Theme.Tones.Red.Mix(Theme.Tones.Orange, share * 2) : Theme.Tones.Orange.Mix(Theme.Tones.Green, share * 2 - 1);

    private static string Whole(float amount) => StringUtils.FormatNumber((long)MathF.Floor(amount));
}
