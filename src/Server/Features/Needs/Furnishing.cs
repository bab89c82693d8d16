using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Server.Features.Enclosures;

namespace Halvorn.Fennic.Server.Features.Needs;

/// <summary>A trough, a toy or a bath with its template.</summary>
internal sealed record Furnishing(EnclosureObject Record, EnclosureObjectRow Template)
{
    public CareObject CareObject => new(Record, Template.Need == "food", Template.BonusXpFactor, Template.EnclosureType == "rehab");

    /// <summary>What animals come to it with.</summary>
    public string NeedIn(Home home) => home.IsHospital ? $"{Template.Need}_rehab" : Template.Need!;

    /// <summary>A toy is of no use where nobody plays with it.</summary>
    public bool Serves(string need, Home home) =>
        need == NeedIn(home) && (Template.Need != "play" || home.Animals.Any(animal => animal.PlaysWith(Template.Id)));
}
