namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>A picture of an emblem with its colours, for those who only look at it.</summary>
public interface IEmblemPartInfo
{
    /// <summary>The name of its picture.</summary>
    string EmblemId { get; }

    IColour PrimaryColour { get; }
    IColour SecondaryColour { get; }
}
