using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>A module of something that animals use up, and that keeps the experience for the player.</summary>
public interface IEnclosureObjectChargeModule
{
    string Id { get; }

    /// <summary>How often it can still be used.</summary>
    int Charges { get; }

    /// <summary>Experience that lies there for the player.</summary>
    int Xp { get; set; }

    /// <summary>What it makes of the experience for a need. The better the food, the higher.</summary>
    int XpFactor { get; }

    /// <summary>The food that its factor stands for.</summary>
    PriceOptionType FoodType { get; }

    /// <summary>In percent.</summary>
    int BonusXpFactor { get; }

    bool SupportsNeed(NeedType need);

    void SetXpFactor(int factor);

    /// <summary>Another animal has moved in.</summary>
    void ValidateCharges();

    /// <summary>A need that was waiting for it takes one of them at once.</summary>
    void SetCharges(int charges);

    /// <summary>Makes it ready again as staff does, for nothing.</summary>
    void ReCharge();

    void ConsumeCharge();

    /// <summary>What one use brings.</summary>
    /// <param name="baseXp">What the need would bring without it.</param>
    /// <param name="altXpFactor">From 1 on, it counts in place of its own.</param>
    int GetXp(int baseXp, int altXpFactor = 0);
}
