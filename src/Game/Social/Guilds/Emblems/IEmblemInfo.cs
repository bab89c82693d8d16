namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>The sign of a guild, from the back to the front, for those who only look at it.</summary>
public interface IEmblemInfo
{
    IEmblemPartInfo EmblemBaseBg { get; }
    IEmblemPartInfo EmblemBase { get; }
    IEmblemPartInfo EmblemIcon { get; }
    IEmblemPartInfo EmblemOverlay { get; }
}
