using System.Numerics;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Progress.Events.Hud;

/// <summary>The button of an event with a currency. It shows how much of it the player has, and what he collects flies here.</summary>
public sealed class CurrencyEventButton : AbstractEventButton
{
    /// <summary>The one that came last.</summary>
    public static CurrencyEventButton? Instance { get; private set; }

    /// <summary>From the middle of the canvas.</summary>
    public static Vector2 EVENT_DROP_LOCATION => Instance is { } button ? WorldGUIUtils.Element2UIPosition(button.Button) : default;

    protected override void Init()
    {
        base.Init();
        Instance = this;
        ListenTo<CurrencyChangedMessage>(change =>
        {
            if (change.Currency == Currency.Event) Show(change.To);
        });
    }

    protected override void Dipose()
    {
        base.Dipose();
        if (Instance == this) Instance = null;
    }

    protected override void OnUserEventSet() => Show(Services.GetService<IBalanceProvider>().GetBalance(Currency.Event));

    private void Show(long amount) => Button.Left = StringUtils.FormatNumber(amount);
}
