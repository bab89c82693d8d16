using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>The player has arrived in another park.</summary>
public sealed class ParkSwitchedMessage(Instance old, Instance @new, object sender, bool isOwn) : IMessage
{
    /// <summary>The one that he has left. It may be disposed.</summary>
    public Instance Old => old;

    public Instance New => @new;
    public object Sender => sender;
    public bool IsOwn => isOwn;
}
