/*
 * Lists a row for each profession template that the manager gives for this park. registerServices
 * has to fetch the manager before Init fills the list.
 */
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>Shows for each profession how many people the park has, and how many it needs.</summary>
public sealed class EmployeeInfoWindow : BaseWindow
{
    private IEmployeeManager manager = null!;

    public ListConfig EmployeeList = null!;

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IEmployeeManager>();
    }

    protected override void Init()
    {
        base.Init();
        // A hire changes the headcounts, so the rows are filled again.
        ListenTo<EmployeeHiredMessage>(_ => Refresh());
        Refresh();
    }

    private void Refresh() => EmployeeList.Show<VOEmployeeTemplate, EmployeeInfoViewModel>(
        manager.GetTemplatesForPark(), (view, profession) => view.SetData(profession, manager));
}
