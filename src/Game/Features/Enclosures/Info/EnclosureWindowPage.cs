namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>The pages of the <see cref="EnclosureWindow"/>.</summary>
public enum EnclosureWindowPage
{
    EnclosureInfo = 0,
    AnimalInfo = 1,
}
