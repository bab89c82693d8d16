namespace Halvorn.Fennic.Rules.Animals;

/// <summary>An enclosure as an animal sees it that is to move in.</summary>
/// <param name="Type">In lower case.</param>
/// <param name="IsShared">Several species may live in it.</param>
/// <param name="Others">Who lives there, without the newcomer.</param>
/// <param name="Toys">The templates of those that stand in it.</param>
/// <param name="InHospital">It takes patients of any kind, as long as there is room.</param>
public sealed record Lodging(
    string Type, int Space, bool IsShared, IReadOnlyList<Lodger> Others, IReadOnlyList<string> Toys, bool InHospital)
{
    public Misfit MisfitOf(Lodger animal) =>
        If(!InHospital && Type != animal.EnclosureType, Misfit.WrongType)
        | If(!IsShared && Others is [var first, ..] && first.Species != animal.Species, Misfit.WrongSpecies)
        // A larger enclosure takes no more of them.
        | (!InHospital && animal.HasEnoughMatesAmong(Others) ? Misfit.TooManyRoomMates
            : If(!animal.HasRoomAmong(Others, Space), Misfit.NotEnoughPlace))
        | If(!IsShared && Toys.Count > 0 && animal.Play is { } play && !Toys.Any(play.AsksFor), Misfit.WrongPlayground);

    private static Misfit If(bool so, Misfit reason) => so ? reason : Misfit.None;
}
