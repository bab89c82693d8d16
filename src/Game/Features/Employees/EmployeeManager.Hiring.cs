/*
 * Talks with the player about staff: opens the windows and popups, asks for consent to a hire or
 * an extension, and welcomes a team that has come. Messages from the popups reach OnHireEmployee
 * and OnExtendEmployeeContract through the subscriptions made in InitializeSelf. They become a
 * payment request that Ask passes to a confirmation popup, or a free command if a product from the
 * warehouse pays. A separate EmployeeHiredMessage starts the welcome. House and Teams decide what
 * can be shown or hired.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.StaffHouse;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.FadingTexts;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Employees;

/// <content>Asks the player before anybody is hired or kept, and welcomes newcomers.</content>
public sealed partial class EmployeeManager
{
    /// <summary>Or it waits for its turn.</summary>
    public bool ExtendWindowIsOpen => ServiceLocator.GetService<INavigator>().CurrentNavigate?.ScreenType == typeof(EmployeeExpiredWindow);

    /// <summary>
    /// The end of the contract is part of the key, so an extended contract counts as a new entry
    /// for the same team. DeInitializeSelf empties the set.
    /// </summary>
    public HashSet<(MongoId Team, long? End)> ToldOfLastDay { get; } = [];

    /// <summary>
    /// House leaves out ghosts, so a building that is still a ghost leads to the shop as if there
    /// were none.
    /// </summary>
    public void ShowEmployeeWindow()
    {
        if (House is not { } house) ServiceLocator.GetService<IShopManager>().OpenShop(ShopWindowAction.At(BuildingType.EMPLOYEE));
        else if (house.UnderConstruction) Bus.Publish(new FocusMessage(house.Owner.Spatial.CenterCell, this));
        else Show<EmployeesWindow>();
    }

    public void ShowHireEmployeeNotification(VOEmployeeSlot? slot, string? employeeTemplateId)
    {
        // A slot that is passed in is taken unchecked. Without one, and with no free place (no
        // house, one under construction, or all open places taken), the player lands where
        // ShowEmployeeWindow sends him.
        if ((slot ?? GetFreeEmployeeSlot()) is not { } place) ShowEmployeeWindow();
        else
            Bus.Show(new ShowPopupMessage(this, typeof(ChooseEmployeeNotification), null, new ChooseEmployeeNotificationData
            {
                Title = Loca.Get("popup_choose_employee_title"), Content = Loca.Get("popup_choose_employee_content"),
                EmployeeSlot = place, HireEmployeeId = employeeTemplateId ?? "",
            }));
    }

    public void ShowEmployeeExtendWindow() => Show<EmployeeExpiredWindow>();

    /// <summary>
    /// The list must not be empty, since the first team gives the name for the question. One price
    /// covers all the teams together.
    /// </summary>
    public void ExtendAllEmployeeContracts(IReadOnlyList<VOEmployeeTeam> teams, IBasePrice price, int days) =>
        Ask(new ExtendAllEmployeeContractsRequest(teams, price, days), teams.Count > 1 ? "extend_all_employee" : "extend_employee",
            $"{teams[0].EmployeesTeamId}", days);

    private void Show<T>() where T : BaseWindow =>
        Bus.Publish(new Navigate(this, typeof(T), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance));

    private void OnHireEmployee(HireEmployeeMessage message)
    {
        if (House is not { } house) return;
        var (slot, team) = (message.EmployeeSlot, message.EmployeeTeamTemplate);
        // A product in hand goes before a price, so nothing is charged even if the message carries
        // both. With neither of them the message has no effect.
        if (message.Product is { Count: > 0 } contract)
        {
            Bus.Show(new ShowTextMessage(
                this, Loca.Get("hire_free_employee_text", "templateName", NameOf($"{team.Id}")), Loca.Get("hire_free_employee_title"),
                Icons.ASSIGN_EMPLOYEE,
                [new(Loca.Get("alert_button_yes"), _ => new HireFreeEmployeeCommand(house.Data, slot, team, contract).Execute())]));
        }
        else if (message.Price is { } price)
            Ask(new HireEmployeeRequest(house.Data, slot, team, price, message.Days), "hire_employee", $"{team.Id}", message.Days);
    }

    private void OnExtendEmployeeContract(ExtendEmployeeContractMessage message)
    {
        if (message.Price is { } price)
            Ask(new ExtendEmployeeContractRequest(message.EmployeeTeam, price, message.Days), "extend_employee",
                $"{message.EmployeeTeam.EmployeesTeamId}", message.Days);
    }

    /// <param name="keys">How those of the title and the question begin.</param>
    /// <param name="team">Whose name is in the question.</param>
    /// <param name="days">For how long.</param>
    private void Ask(BasePaymentRequest request, string keys, string team, int days)
    {
        // A selected price that is no IPrice also gets the premium icon.
        var icon = request.SelectedPrice is IPrice { Currency: Currency.Default } ? "icon_currency_default" : "icon_currency_premium";
        request.ShowConfirmationPopup(
            Loca.Get($"{keys}_title"), Loca.Get($"{keys}_text", "templateName", NameOf(team), "days", $"{days}"),
            _ => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request), icon);
    }

    private void OnEmployeeHired(EmployeeHiredMessage message)
    {
        // Nobody found a place in the park, so there is no one to look at and the whole welcome is
        // left out.
        if (message.EmployeeEntity is not { } newcomer) return;
        var team = newcomer.GetModule<EmployeeDataProvider>()!.EmployeeTeam!;
        Bus.Publish(new ShowFadingTextMessage(
            this, typeof(FadingTextDynamic), Loca.Get("message_employee_hired", "employee", NameOf($"{team.EmployeesTeamId}")), 0.5f, 2,
            FadingTextSortLayer.Overlay, "icon_bestaetigen_grau"));
        // The text over the staff house waits for the callback, so it is published once the view
        // has reached the newcomer.
        Bus.Publish(new FocusMessage(newcomer.Spatial.Cell, this, onFocused: _ => OnHiredEmployeeFocused()));
    }

    private bool OnHiredEmployeeFocused()
    {
        if (House is { } house)
            Bus.Publish(new ShowScrollingMessageMessage(this, Loca.Get("employee_hired"), SKColors.White, house.Owner.Spatial.CenterCell));
        return true;
    }

    /// <summary>Whatever the player does first, he has to say what becomes of a contract that has ended.</summary>
    private void AskAboutEndedContracts()
    {
        // One team without a contract is enough. The question returns at later free moments until
        // no such team is left.
        if (FreeMoment.IsFree && Teams.Exists(static team => !team.IsUnderContract)) ShowEmployeeExtendWindow();
    }

    /// <summary>
    /// EmployeeTeamTemplateViewModel builds the same key for its team name, so both must change
    /// together.
    /// </summary>
    private static string NameOf(string team) => Loca.Get($"employee_{team}_name");
}
