using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>The bulldozer would now be paid for so many things.</summary>
public sealed class UpdateRemoveMultipleUIMessage(object sender, int markedObjects) : MessageBase(sender)
{
    public int MarkedObjects => markedObjects;
}
