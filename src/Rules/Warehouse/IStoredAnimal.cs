namespace Halvorn.Fennic.Rules.Warehouse;

/// <summary>What tells an animal in the warehouse from others of its kind.</summary>
public interface IStoredAnimal
{
    bool IsBaby { get; }

    /// <summary>0 if it has never had one.</summary>
    int Level { get; }

    /// <summary>In seconds, which don't pass while it is stored.</summary>
    long AdultTimeLeft { get; }

    /// <inheritdoc cref="AdultTimeLeft"/>
    long BreedingCooldownLeft { get; }

    bool IsShiny { get; }

    /// <summary>It came to the player ill.</summary>
    bool IsRehab { get; }

    int Health { get; }
    bool IsHealed { get; }
}
