namespace Halvorn.Fennic.Rules.Needs;

/// <summary>An enclosure as whoever cares for its animals sees it.</summary>
public interface ICaredHome : ICaredFor
{
    /// <summary>Such as "grass".</summary>
    string Type { get; }

    /// <summary>Several species live in it, each by itself.</summary>
    bool IsShared { get; }

    /// <summary>It stands in its home region, where it brings more.</summary>
    bool IsBuffed { get; }

    /// <summary>Its animals are patients, each with needs of its own.</summary>
    bool IsHospital { get; }

    IReadOnlyList<ICaredAnimal> Animals { get; }

    /// <summary>The first of its objects that serves a need, by their ids: the hospital has several.</summary>
    CareObject? ObjectFor(string need);
}
