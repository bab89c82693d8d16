/*
 * Shows one contract for a list of teams and picks its look from the saving. Refresh stores teams
 * and contract, hides the button if either is missing, and otherwise fills in price, discount and
 * text. OnClick passes this object on, so the popup reads the price and contract that the last
 * Refresh left.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>One contract that is offered, with its price. The popup in which it stands hears of a click.</summary>
public sealed class HireEmployeeButtonViewModel : ViewModelBehavior
{
    public PriceDisplayConfig PriceConfig = null!;
    public Text ButtonText = null!;
    public Badge DiscountText = null!;
    public SceneObject StandardButton = null!, FreeEmployeeButton = null!;

    public IReadOnlyList<VOEmployeeTeamTemplate>? EmployeeTeamTemplates { get; private set; }
    public ContractData? Contract { get; private set; }

    /// <param name="teams">They are paid for together.</param>
    /// <param name="extends">They work here already.</param>
    public void Refresh(IReadOnlyList<VOEmployeeTeamTemplate>? teams, ContractData? contract, bool extends)
    {
        (EmployeeTeamTemplates, Contract) = (teams, contract);
        Object.ActiveSelf = teams is { Count: > 0 } && contract is not null;
        if (!Object.ActiveSelf) return;

        var quote = contract!.Product is null ? WageQuote.For(teams!, contract.HireDays, extends) : null;
        // A contract tied to a product has no quote, so the price is null and 100 percent off
        // selects the free button. With a quote, 25 shows the standard button and the badge, 0 the
        // standard button alone.
        var percentOff = quote?.PercentOff ?? 100;
        PriceConfig.Price = quote?.Price;
        (FreeEmployeeButton.ActiveSelf, StandardButton.ActiveSelf) = (percentOff == 100, percentOff != 100);
        DiscountText.Object.ActiveSelf = percentOff is > 0 and < 100;
        DiscountText.Label = $"-{StringUtils.FormatPercent(percentOff)}";
        ButtonText.Content = Loca.Get(extends ? "extend_button_text" : "hire_button_text", "days", $"{contract.HireDays}");
    }

    /// <summary>
    /// The call goes by name, and ExtendEmployeeContractNotification has a method of the same name;
    /// renaming one alone would cut that popup off.
    /// </summary>
    [Operation]
    public void OnClick() => Object.Call(nameof(ChooseEmployeeNotification.OnHireEmployee), this);
}
