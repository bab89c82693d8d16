namespace Halvorn.Fennic.Rules.Needs;

/// <summary>An enclosure with animals, as the staff sees it.</summary>
public interface ICaredHome : ICaredFor
{
    /// <summary>Such as "grass".</summary>
    string Type { get; }

    /// <summary>Several species live in it, each by itself.</summary>
    bool IsShared { get; }

    IReadOnlyList<ICaredAnimal> Animals { get; }

    /// <summary>The first of its objects that serves a need.</summary>
    CareObject? ObjectFor(string need);
}
