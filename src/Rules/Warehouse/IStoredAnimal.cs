namespace Halvorn.Fennic.Rules.Warehouse;

/// <summary>What tells an animal in the warehouse from others of its kind.</summary>
public interface IStoredAnimal
{
    bool IsBaby { get; }

    /// <summary>0 if it has never had one.</summary>
    int Level { get; }

    /// <summary>In seconds, which don't pass while it is stored.</summary>
    long AdultTimeLeft { get; }

    /// <summary>How often the player has paid for it to stay small. The next time costs more.</summary>
    int AdultTimeExtended { get; }

    /// <inheritdoc cref="AdultTimeLeft"/>
    long BreedingCooldownLeft { get; }

    bool IsShiny { get; }

    /// <summary>It came to the player ill.</summary>
    bool IsRehab { get; }

    int Health { get; }
    bool IsHealed { get; }
}
