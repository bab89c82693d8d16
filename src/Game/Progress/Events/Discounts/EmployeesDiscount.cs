/*
 * Lowers wages for one profession, or for all when EmployeeType is null. Subject carries that
 * choice into both the modifier and the description. A click depends on whether the player's own
 * park has an employee building.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Windows;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On the wages of one profession, or of all.</summary>
public sealed class EmployeesDiscount : VOEventDiscount
{
    [JsonProperty] public EmployeeType? EmployeeType { get; set; }

    protected override DiscountKind Kind => DiscountKind.Employees;
    /// <summary>
    /// The lower-case name also forms the text key: a type named Vet would give
    /// "employee_employee_vet_name".
    /// </summary>
    protected override string? Subject => EmployeeType?.ToString().ToLowerInvariant();
    protected override string IconName => "icon_category_sale";

    /// <summary>The key for all of them ends in a blank.</summary>
    public override string GetDescription() => Subject is { } profession
        ? Say("employee_discount_description", "employee", Loca.Get($"employee_employee_{profession}_name"))
        : Say("employee_discount_all_description ");

    public override void HandleClickAction()
    {
        // Things without a BuildingDataProvider compare as null and are passed over.
        var house = OwnThings(GameEntityTypeZaz.BUILDINGS)
            .Any(static thing => thing.GetModule<BuildingDataProvider>()?.BuildingType == BuildingType.EMPLOYEE);
        // Without the house there is no employee window to lead to, so a tip is shown instead.
        if (house) ServiceLocator.GetService<IEmployeeManager>().ShowEmployeeWindow();
        else Bus.Publish(new Navigate(this, typeof(TipWindow), windowAction: new TipWindowAction("tip_employee")));
    }
}
