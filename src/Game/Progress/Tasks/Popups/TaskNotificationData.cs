using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>The base of what the popups about one task are told.</summary>
public abstract class TaskNotificationData : BaseNotificationData
{
    protected TaskNotificationData(ITask task, string titleKey) => (Task, Title) = (task, Loca.Get(titleKey));

    public ITask Task { get; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    /// <summary>It waits until the player has put down what he has in his hand.</summary>
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;

    public override bool Equals(INotificationData other) => other.GetType() == GetType() && ((TaskNotificationData)other).Task == Task;
}
