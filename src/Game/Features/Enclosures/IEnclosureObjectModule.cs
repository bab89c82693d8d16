using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>A module of something that stands or lives in an enclosure.</summary>
public interface IEnclosureObjectModule
{
    GameEntity? EnclosureEntity { get; set; }
}
