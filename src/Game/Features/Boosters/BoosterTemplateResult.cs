namespace Halvorn.Fennic.Features.Boosters;

/// <summary>The kinds of card packs as the server sends them.</summary>
public sealed class BoosterTemplateResult
{
    public List<VOBoosterTemplate> Booster { get; set; } = [];

    public List<VOBoosterConfig> Configs { get; set; } = [];
}
