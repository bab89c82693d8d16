using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>A sort of decoration for the inside of enclosures.</summary>
public sealed class VOEnclosureDecoTemplate : VOParkObjectTemplate
{
    public EnclosureType AllowedEnclosureType { get; set; }

    public int Popularity { get; set; }

    public int NeededSpace { get; set; }
}
