namespace Halvorn.Fennic.Rules.Needs;

/// <summary>An animal as whoever cares for it sees it.</summary>
public interface ICaredAnimal : ICaredFor
{
    string Species { get; }

    /// <summary>Where its species lives, such as "grass".</summary>
    string EnclosureType { get; }

    /// <summary>Once a patient, and well again.</summary>
    bool IsHealed { get; }

    IEnumerable<CareNeed> Needs { get; }
}
