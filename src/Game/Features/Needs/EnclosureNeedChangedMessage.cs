using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>The animals of an enclosure have come to need something, or have got it.</summary>
public sealed class EnclosureNeedChangedMessage(
    object sender, bool needActive, NeedType needType, IGameEntityModule enclosure, bool changePopularity) : MessageBase(sender)
{
    public bool NeedActive => needActive;
    public NeedType NeedType => needType;

    /// <summary>A module of the enclosure.</summary>
    public IGameEntityModule Enclosure => enclosure;

    /// <summary>The park's popularity doesn't know of it yet.</summary>
    public bool ChangePopularity => changePopularity;
}
