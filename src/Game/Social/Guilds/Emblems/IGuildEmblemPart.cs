namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>A picture that emblems are made of.</summary>
public interface IGuildEmblemPart
{
    string Name { get; }

    /// <summary>For a base, what lies behind it.</summary>
    string BgName { get; }

    EmblemPartType PartType { get; }
}
