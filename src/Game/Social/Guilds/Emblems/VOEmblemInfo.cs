using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc/>
public sealed class VOEmblemInfo : IEmblemInfo
{
    [JsonProperty("emblem_base_bg")] public VOEmblemPartInfo EmblemBaseBg { get; set; } = new();
    [JsonProperty("emblem_base")] public VOEmblemPartInfo EmblemBase { get; set; } = new();
    [JsonProperty("emblem_icon")] public VOEmblemPartInfo EmblemIcon { get; set; } = new();
    [JsonProperty("emblem_overlay")] public VOEmblemPartInfo EmblemOverlay { get; set; } = new();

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
