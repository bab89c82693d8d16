using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Events.Hud;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>The button of a cashback: what has been earned so far, and the time that is left.</summary>
public sealed class CashbackEventButton : AbstractEventButton
{
    protected override void Init()
    {
        base.Init();
        ListenTo<CurrencyChangedMessage>(_ => OnBalanceChanged());
    }

    protected override void OnUserEventSet() => OnBalanceChanged();

    protected override void OnTimerTick()
    {
        base.OnTimerTick();
        Button.Left = TimeLeft;
    }

    private void OnBalanceChanged()
    {
        if (Event is { } template && Events.GetEventWizard(template) is CashbackEventWizard wizard)
            Button.News = wizard.GetCurrentPremiumGain() is > 0 and var gain ? StringUtils.FormatNumber(gain) : null;
    }
}
