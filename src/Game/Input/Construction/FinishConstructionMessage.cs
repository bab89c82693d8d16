using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>A building or an enclosure can be used from now on.</summary>
public sealed class FinishConstructionMessage(object sender, EntityConstructionModule module) : MessageBase(sender)
{
    public EntityConstructionModule Module => module;
}
