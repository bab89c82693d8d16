namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOEmblemInfo : IEmblemInfo
{
    public VOEmblemPartInfo EmblemBaseBg { get; set; } = new();
    public VOEmblemPartInfo EmblemBase { get; set; } = new();
    public VOEmblemPartInfo EmblemIcon { get; set; } = new();
    public VOEmblemPartInfo EmblemOverlay { get; set; } = new();

    IEmblemPartInfo IEmblemInfo.EmblemBaseBg => EmblemBaseBg;
    IEmblemPartInfo IEmblemInfo.EmblemBase => EmblemBase;
    IEmblemPartInfo IEmblemInfo.EmblemIcon => EmblemIcon;
    IEmblemPartInfo IEmblemInfo.EmblemOverlay => EmblemOverlay;

    public VOEmblemInfo Clone() => new()
    {
        EmblemBaseBg = EmblemBaseBg.Clone(), EmblemBase = EmblemBase.Clone(),
        EmblemIcon = EmblemIcon.Clone(), EmblemOverlay = EmblemOverlay.Clone(),
    };
}
