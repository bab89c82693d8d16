namespace Halvorn.Fennic.Rules.Needs;

/// <summary>An animal as the staff sees it.</summary>
public interface ICaredAnimal : ICaredFor
{
    string Species { get; }

    /// <summary>Once a patient, and well again.</summary>
    bool IsHealed { get; }

    IEnumerable<CareNeed> Needs { get; }
}
