namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOEmblemPartInfo : IEmblemPartInfo
{
    /// <summary>Where its mask is dark.</summary>
    public VOColour PrimaryColour { get; set; } = new();

    /// <summary>Where its mask is light.</summary>
    public VOColour SecondaryColour { get; set; } = new();

    public string EmblemId { get; set; } = "";

    IColour IEmblemPartInfo.PrimaryColour => PrimaryColour;
    IColour IEmblemPartInfo.SecondaryColour => SecondaryColour;

    public VOEmblemPartInfo Clone() =>
        new() { PrimaryColour = PrimaryColour.Clone(), SecondaryColour = SecondaryColour.Clone(), EmblemId = EmblemId };
}
