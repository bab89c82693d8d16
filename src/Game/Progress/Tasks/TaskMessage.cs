using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The base of the news of one task.</summary>
public abstract class TaskMessage(object sender, ITask task) : MessageBase(sender)
{
    public ITask Task => task;
}
