namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <summary>Knows the floors that can be laid in enclosures.</summary>
public interface IEnclosureGroundManager
{
    /// <summary>By their ids. The usual floor of a type of enclosure has the name of that type.</summary>
    IReadOnlyDictionary<string, EnclosureGroundDefinition> EnclosureGroundDefinitions { get; }

    /// <summary>Which of them may be laid where, as the server says.</summary>
    IReadOnlyList<VOEnclosureGroundTemplate> EnclosureGrounds { get; set; }
}
