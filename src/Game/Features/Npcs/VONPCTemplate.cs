using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Npcs;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A sort of guest who stays in the park and brings gifts.</summary>
public sealed class VONPCTemplate : VOParkObjectTemplate
{
    public int Popularity { get; set; }

    /// <summary>Seconds until his first gift.</summary>
    public int Cooldown { get; set; }

    /// <summary>Each gift takes this much longer than the one before.</summary>
    public int CooldownStep { get; set; }

    /// <summary>None takes longer than this.</summary>
    public int CooldownCap { get; set; }

    /// <summary>He plays a part, as a seller does: he brings nothing, and the player can't send him away.</summary>
    public bool SpecialNPC { get; set; }

    /// <summary>What he may bring. The server draws.</summary>
    public List<VODebrisReward>? Rewards { get; set; }

    /// <summary>Other looks that he may have.</summary>
    public List<VONPCVariant>? Variants { get; set; }

    [JsonIgnore]
    public GiftTimes Times => new(Cooldown, CooldownStep, CooldownCap);

    /// <summary>The same with another look, as a sort of its own.</summary>
    public VONPCTemplate As(VONPCVariant variant)
    {
        var copy = (VONPCTemplate)MemberwiseClone();
        copy.Id = new MongoId(variant.VariantId);
        return copy;
    }
}
