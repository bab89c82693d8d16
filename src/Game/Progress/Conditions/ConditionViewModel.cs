using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rendering.Pictures;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The row that follows one condition of a task or an achievement, as in "windows/parts/condition".</summary>
public class ConditionViewModel : ViewModelBehavior, ITextToolTipProvider
{
    /// <summary>Gold, as dark as it takes to be read on paper.</summary>
    private static readonly SKColor FulfilledColour = Theme.Tones.Orange.Rim;

    public Text? ConditionText;
    public SceneObject? ButtonBackground;
    public SceneObject? ButtonBackgroundTimeChallenge;
    public Image? CheckMark;
    public ProgressButton? ProgressButton;

    /// <summary>For a row that has these in place of the button.</summary>
    public Image? Icon, AdditionalIcon;
    public Text? AdditionalText;
    public ProgressBar? Bar;

    public Image? Clock;
    public SceneObject? Glow;
    public Wiggle? WiggleAnimation;
    public Image? RegionIcon;

    private TextStyle plainText = Theme.Texts.Body;
    private bool showClock, dontShowTimeChallengeBackground, displayAsFinished, handleClick, showAsPercentage;

    public ICondition? Condition { get; private set; }
    public virtual string? ToolTipTitle => "";

    /// <summary>One of a task that was done in an earlier run has counted nothing in this one.</summary>
    public virtual string? ToolTipText => (displayAsFinished ? Condition?.Caption() : Condition?.GetProgressText()) ?? "";

    /// <param name="condition">Without one, the row is hidden.</param>
    /// <param name="showClock">It has to be done in time.</param>
    /// <param name="displayAsFinished">It is shown as done, whatever it has counted.</param>
    /// <param name="handleClick">A click leads to where it can be fulfilled.</param>
    /// <param name="showAsPercentage">For a target that is too long to write.</param>
    /// <param name="dontShowTimeChallengeBackground">The clock stands on the ordinary background.</param>
    public void SetData(
        ICondition? condition, bool showClock = false, bool displayAsFinished = false, bool handleClick = false,
        bool showAsPercentage = false, bool dontShowTimeChallengeBackground = false)
    {
        (this.showClock, this.dontShowTimeChallengeBackground) = (showClock, dontShowTimeChallengeBackground);
        (this.displayAsFinished, this.handleClick, this.showAsPercentage) = (displayAsFinished, handleClick, showAsPercentage);
        DisposeOnDisable = true;
        Follow(condition);
    }

    public void Refresh()
    {
        Object.ActiveSelf = Condition is not null;
        // A row that is out of sight is drawn when it comes back.
        if (Condition is not { } condition || !Object.Active) return;
        var timed = showClock && !dontShowTimeChallengeBackground;
        ButtonBackground?.ActiveSelf = !timed;
        ButtonBackgroundTimeChallenge?.ActiveSelf = timed;
        ConditionText?.Content = condition.Caption();
        ConditionText?.Style = condition.Fulfilled ? plainText with { Colour = FulfilledColour } : plainText;
        CheckMark?.Object.ActiveSelf = condition.Fulfilled || displayAsFinished;
        Clock?.Object.ActiveSelf = showClock;
        Glow?.ActiveSelf = condition.AlmostFulfilled;
        WiggleAnimation?.Enabled = condition.AlmostFulfilled;
        RegionIcon?.Sprite = (condition as ITaskCondition)?.GetRegionIcon();
        RegionIcon?.Object.ActiveSelf = RegionIcon.Sprite is not null;
        Icon?.Sprite = IconOf(condition) ?? IconUtils.GetIcon("icon_quests");
        AdditionalIcon?.Sprite = (condition as ITaskCondition)?.GetAdditionalIcon();
        AdditionalIcon?.Object.ActiveSelf = AdditionalIcon.Sprite is not null;
        AdditionalText?.Content = (condition as ITaskCondition)?.GetAdditionalIconText() ?? "";
        ShowProgress(condition, displayAsFinished ? Math.Max(1, condition.Target) : condition.Progress, showAsPercentage);
    }

    [Operation]
    public void OnClick()
    {
        if (handleClick) (Condition as ITaskCondition)?.OnClick();
    }

    protected override void OnAwake() => plainText = ConditionText?.Style ?? plainText;

    protected override void Init()
    {
        // The picture of a product may still have to be taken.
        ListenTo<SpriteAtlasLoadedMessage>(_ => Refresh());
        if (Condition is not null) Follow(Condition);
    }

    protected override void Dipose() => Condition?.OnProgressChanged -= OnProgressChanged;

    protected virtual void ShowProgress(ICondition condition, long done, bool asPercentage)
    {
        // The target of one that has never counted may still be 0.
        var target = Math.Max(1, condition.Target);
        Bar?.ShowAsPercentage = asPercentage;
        Bar?.UpdateCurrentAndMaxAmount(Math.Clamp(done, 0, target), target);
        if (ProgressButton is not { } button) return;
        button.SetIcon(IconOf(condition));
        button.SetAdditionalIcon((condition as ITaskCondition)?.GetAdditionalIcon());
        button.SetAdditionalIconText((condition as ITaskCondition)?.GetAdditionalIconText());
        button.UpdateProgress(done, target, asPercentage);
    }

    protected static Sprite? IconOf(ICondition? condition) =>
        condition is ITaskCondition task ? task.GetIcon() ?? IconUtils.GetIcon(task.GetIconName()) : null;

    private void Follow(ICondition? condition)
    {
        Condition?.OnProgressChanged -= OnProgressChanged;
        Condition = condition;
        Condition?.OnProgressChanged += OnProgressChanged;
        Refresh();
    }

    private void OnProgressChanged(ICondition condition) => Refresh();
}
