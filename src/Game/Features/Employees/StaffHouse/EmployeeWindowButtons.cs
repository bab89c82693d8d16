/*
 * Opens the staff list or the staffing overview by publishing a Navigate message, so a button
 * needs no reference to either window.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>Opens the windows about the staff, for buttons anywhere.</summary>
public sealed class EmployeeWindowButtons : Component
{
    [Operation]
    public void ShowEmployeeWindow() => Show<EmployeesWindow>();

    [Operation]
    public void ShowEmployeeInfoWindow() => Show<EmployeeInfoWindow>();

    /// <summary>
    /// Both windows open alike, as an overlay with the balance and without animation.
    /// </summary>
    private void Show<T>() where T : BaseWindow => ServiceLocator.GetService<IMessageBus>()
        .Publish(new Navigate(this, typeof(T), mode: WindowMode.ShowOverlay | WindowMode.ShowBalance) { Animate = false });
}
