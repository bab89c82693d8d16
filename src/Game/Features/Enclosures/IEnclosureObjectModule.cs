using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A module of what belongs into an enclosure.</summary>
public interface IEnclosureObjectModule
{
    /// <summary>None while it is in none.</summary>
    GameEntity? EnclosureEntity { get; set; }

    /// <summary>Staff doesn't: they look after a raised enclosure from the hall.</summary>
    bool StandsOnFloor => true;
}
