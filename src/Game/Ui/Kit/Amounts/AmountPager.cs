using System.Collections;
using System.Globalization;
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Kit.Amounts;

/// <summary>
/// Chooses a whole number: by its buttons, which go faster and faster while they are held, by the wheel or by typing. What a content file
/// puts into it, such as a button that calls <see cref="SetToMax"/>, stands at its end.
/// </summary>
public class AmountPager : Row, IChoice, IWheelTarget
{
    private const double HoldTime = 0.5;

    private int currentAmount, minAmount, maxAmount;
    private StepButton? decrease, increase;
    private TextField? input;
    private Routine? repeat;

    public AmountPager() => Gap = Theme.Space.Small;

    /// <summary>The amount was set, by the player or by code.</summary>
    public event Action? Changed;

    /// <summary>Seconds between the first steps while a button is held.</summary>
    public float IncreaseSpeed { get; set; } = 0.1f;

    public int CurrentAmount
    {
        get => currentAmount;
        set
        {
            currentAmount = value;
            Refresh();
            Changed?.Invoke();
        }
    }

    /// <summary>Leaves the amount as it is.</summary>
    public int MaxAmount
    {
        get => maxAmount;
        set
        {
            maxAmount = value;
            ShowSteps();
        }
    }

    object IChoice.Value => currentAmount;

    public void Init(int min, int max, int start)
    {
        (minAmount, maxAmount) = (min, max);
        CurrentAmount = start;
    }

    public void Increase() => CurrentAmount++;

    public void Decrease() => CurrentAmount--;

    [Operation]
    public void SetToMax() => CurrentAmount = maxAmount;

    /// <summary>Takes the nearest amount that is possible. What is no number counts as 0.</summary>
    public void SetByInput(string text)
    {
        _ = StringUtils.TryParseTyped(text, out var amount);
        CurrentAmount = Nearest(amount);
    }

    /// <summary>Goes up by itself until it is told to stop or can't go on.</summary>
    public void ContinousIncrease(bool start) => Repeat(start, 1);

    /// <inheritdoc cref="ContinousIncrease"/>
    public void ContinousDecrease(bool start) => Repeat(start, -1);

    /// <summary>Only while it has the focus: otherwise the wheel means the list that it is in.</summary>
    public bool OnWheel(Vector2 steps)
    {
        if (input is null || World.System<CanvasStage>().Focus.On != input.Object) return false;
        var amount = Math.Clamp(currentAmount + Math.Sign(steps.Y), minAmount, Math.Max(minAmount, maxAmount));
        if (amount != currentAmount) CurrentAmount = amount;
        return true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        decrease = AddPart(0, new StepButton(Decrease, ContinousDecrease) { Icon = "minus" });
        input = AddPart(1, new TextField { Limit = 9, Centred = true, Size = new(96, float.NaN), Reading = InGroups });
        increase = AddPart(2, new StepButton(Increase, ContinousIncrease) { Icon = "plus" });
        input.Changed += FollowInput;
        input.Ended += () => SetByInput(input.Value);
        Refresh();
    }

    private static string InGroups(string text) =>
        StringUtils.TryParseTyped(text, out var amount) ? StringUtils.FormatNumber(amount) : text;

    private T AddPart<T>(int place, T part) where T : Element
    {
        var thing = Object.Create(typeof(T).Name);
        thing.Index = place;
        return thing.Add(part);
    }

    private int Nearest(int amount) => amount < minAmount ? minAmount : Math.Min(amount, maxAmount);

    /// <summary>
    /// What a click elsewhere would take counts at once, and whoever looks on shows it. Too much is corrected at once as well; too little may
    /// be the beginning of a longer number.
    /// </summary>
    private void FollowInput()
    {
        var isNumber = StringUtils.TryParseTyped(input!.Value, out var typed);
        var amount = Nearest(typed);
        if (typed > amount) input.Set(amount.ToString(CultureInfo.InvariantCulture));
        input.Wrong = !isNumber || typed < amount;
        if (amount == currentAmount) return;
        currentAmount = amount;
        ShowSteps();
        Changed?.Invoke();
    }

    private void Refresh()
    {
        input?.Set(currentAmount.ToString(CultureInfo.InvariantCulture));
        input?.Wrong = false;
        ShowSteps();
    }

    private void ShowSteps()
    {
        decrease?.Interactable = minAmount < currentAmount;
        increase?.Interactable = currentAmount < maxAmount;
    }

    private void Repeat(bool start, int way)
    {
        StopRoutine(repeat);
        if (start) repeat = StartRoutine(GoOn(way));
    }

    private IEnumerator GoOn(int way)
    {
        for (var pause = 1f; way > 0 ? currentAmount < maxAmount : currentAmount > minAmount;)
        {
            CurrentAmount += way;
            pause = MathF.Max(pause * 0.9f, 0.15f);
            yield return Wait.Seconds(IncreaseSpeed * pause);
        }
    }

    /// <summary>One step a click, many while it is held.</summary>
    private sealed class StepButton(Action step, Action<bool> goOn) : IconButton
    {
        private Routine? hold;

        public override void OnPress(Gesture gesture)
        {
            base.OnPress(gesture);
            if (Usable && gesture.Button is PointerButton.Left) hold = StartRoutine(Hold(gesture));
        }

        public override void OnRelease(Gesture gesture)
        {
            base.OnRelease(gesture);
            StopRoutine(hold);
            goOn(false);
        }

        protected override void OnClicked() => step();

        private IEnumerator Hold(Gesture gesture)
        {
            yield return Wait.Seconds(HoldTime);
            // What it has done by then was no click.
            gesture.Clicked = null;
            goOn(true);
        }
    }
}
