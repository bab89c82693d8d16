using System.Collections;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>
/// Opens a treasure chest with a turn of the wheel. The player has his reward as soon as the server has named it; the wheel only shows it.
/// </summary>
public class TreasureChestWaitingPopup : AbstractNotification<TreasureChestWaitingPopupData>
{
    private const int Blinks = 6;
    private const float ClosingTime = 0.25f;

    private TreasureChestWaitingPopupData? opened;
    private IVisualizableAction? reward;
    private Routine? turning;
    private bool closing;

    /// <summary>The field of the reward.</summary>
    private int goal;

    public List<TreasureWedgeViewModel> Wedges = [];
    public SceneObject StartButton = null!, CloseButton = null!, LoadingIndicator = null!, Glory = null!;
    public Text Treasure = null!;

    /// <summary>Seconds on each field, as long as the wheel is fast.</summary>
    public float RotationSpeed { get; set; } = 0.05f;

    /// <summary>Seconds for which the field of the reward shines, and for which it doesn't.</summary>
    public float BlinkingSpeed { get; set; } = 0.1f;

    /// <summary>It turns at least so often.</summary>
    public int MinRotations { get; set; } = 5;

    [Operation]
    public void StartSpinning()
    {
        if (turning is not null) return;
        StartButton.ActiveSelf = false;
        turning = StartRoutine(Turn());
    }

    /// <summary>Whoever wants to get away has to turn the wheel, and see where it stops.</summary>
    [Operation]
    public override void Close()
    {
        if (opened is null) base.Close();
        else if (turning is null) StartSpinning();
        else if (CloseButton.ActiveSelf && !closing)
        {
            closing = true;
            StartRoutine(HandOver());
        }
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<TreasureChestOpenedMessage>(message => OnOpened(message.Action));
    }

    protected override void ProcessData(TreasureChestWaitingPopupData data)
    {
        // It may have been put away, or opened, while the popup waited for its turn.
        if (data == opened || data.Chest is not { Owner: not null, IsFull: true }) return;
        (opened, reward, turning, closing) = (data, null, null, false);
        foreach (var wedge in Wedges)
        {
            (wedge.Highlighted, wedge.Action) = (false, null);
            wedge.SetOverrideImage(null);
        }
        (StartButton.ActiveSelf, CloseButton.ActiveSelf, Glory.ActiveSelf, LoadingIndicator.ActiveSelf) = (false, false, false, true);
        Treasure.Content = "";
        HoldBalance(true);
        new OpenTreasureChestCommand(data.Chest).Execute();
    }

    protected override void LateInit()
    {
        base.LateInit();
        if (opened is null) Close();
    }

    protected override void DeInit()
    {
        base.DeInit();
        opened = null;
        HoldBalance(false);
    }

    private void OnOpened(IAction treasure)
    {
        reward = treasure as IVisualizableAction;
        FillWheel();
        (StartButton.ActiveSelf, LoadingIndicator.ActiveSelf) = (turning is null, false);
    }

    /// <summary>With what might have come as well, by its chances.</summary>
    private void FillWheel()
    {
        goal = Dice.Shared.Next(Wedges.Count);
        foreach (var (place, wedge) in Wedges.Index()) wedge.Action = place == goal ? reward : DrawOther();
    }

    private IVisualizableAction? DrawOther()
    {
        var choice = Data.Template.Actions;
        var left = Dice.Shared.NextDouble() * choice.Sum(static other => other.Chance);
        return (choice.Find(other => (left -= other.Chance) < 0) ?? choice.LastOrDefault())?.Action as IVisualizableAction;
    }

    private IEnumerator Turn()
    {
        for (var laps = 0; LoadingIndicator.ActiveSelf || laps < MinRotations - 1; laps++)
            for (var place = 0; place < Wedges.Count; place++) yield return Light(place, RotationSpeed);

        // Past the goal it grows slower with each field, until it comes there once more.
        var delay = RotationSpeed;
        for (var place = 0; place < Wedges.Count + goal; place++)
        {
            yield return Light(place % Wedges.Count, delay);
            if (place > goal) delay += RotationSpeed;
        }

        var winner = Wedges[goal];
        var surprise = (reward as AddRandomProductOfCategoryAction)?.GetAddedProduct();
        winner.SetOverrideImage(surprise);
        Sounds.PlaySound("wheel_win");
        Glory.ActiveSelf = true;
        Treasure.Content = surprise?.ProductTemplate.Translation ?? reward?.GetAmountWithName() ?? "";
        Light(goal, 0, silent: true);
        for (var blink = 0; blink < Blinks * 2; blink++)
        {
            winner.Highlighted = blink % 2 == 0;
            yield return Wait.Seconds(BlinkingSpeed);
        }
        winner.Highlighted = CloseButton.ActiveSelf = true;
    }

    private Wait Light(int lit, float seconds, bool silent = false)
    {
        foreach (var (place, wedge) in Wedges.Index()) wedge.Highlighted = place == lit;
        if (!silent) Sounds.PlaySound("wheel_tick", ignoreAlreadyPlaying: true);
        return Wait.Seconds(seconds);
    }

    private IEnumerator HandOver()
    {
        reward?.PlayExecuteEffect(Wedges[goal].UiDropPosition);
        (reward as AddRandomProductOfCategoryAction)?.Reset();
        yield return Wait.Seconds(ClosingTime);
        HoldBalance(false);
        base.Close();
    }

    /// <summary>The player is to see the reward arrive, and not before the wheel has stopped.</summary>
    private void HoldBalance(bool held) => Bus.Publish(new ChangeBalanceWidgetUpdateModeMessage(this, held));
}
