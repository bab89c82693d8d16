using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Rules.Enclosures.Objects;

/// <summary>A trough, a toy, a bath or a shelter, as far as it matters for where it may stand.</summary>
/// <param name="Template">Which one.</param>
/// <param name="Kind">"feeding", "toy", "drinking" or "lair".</param>
/// <param name="EnclosureType">What it is made for, such as "grass".</param>
/// <param name="NeededSpace">It counts only in the Animal Hospital.</param>
public sealed record Furniture(string Template, string Kind, string EnclosureType, int NeededSpace)
{
    /// <summary>An enclosure has one of each kind; the Animal Hospital as many as it has room and patients for.</summary>
    /// <param name="home">Where it is to stand.</param>
    /// <param name="others">What stands there besides.</param>
    /// <param name="space">What that has for objects.</param>
    public ObjectMisfit MisfitIn(ICaredHome home, IReadOnlyList<Furniture> others, int space) => home.IsHospital
        ? If(EnclosureType != "rehab" && !home.Animals.Any(patient => patient.MayUse(EnclosureType)), ObjectMisfit.NoSuitableAnimal)
            | If(!HasRoomAmong(others, space), ObjectMisfit.NotEnoughPlace)
        : If(EnclosureType != home.Type, ObjectMisfit.WrongType)
            | If(others.Any(other => other.Kind == Kind && (!home.IsShared || other.Template == Template)), ObjectMisfit.AlreadyPlaced)
            | If(Kind == "toy" && home.Animals.Count > 0 && !home.Animals.Any(animal => animal.NeedOf("play").AsksFor(Template)),
                ObjectMisfit.WrongPlayground);

    public bool HasRoomAmong(IEnumerable<Furniture> others, int space) =>
        new Room(others.Sum(static other => other.NeededSpace), space).Takes(NeededSpace);

    private static ObjectMisfit If(bool so, ObjectMisfit reason) => so ? reason : ObjectMisfit.None;
}
