namespace Halvorn.Fennic.Features.Avatars;

/// <summary>Knows what the player's figure wears and could wear.</summary>
public interface IAvatarManager
{
    /// <summary>All that there is to wear, in the order of the products.</summary>
    IEnumerable<IEquipmentTemplate> Equipment { get; }

    /// <returns>None if there is no such product, or nobody can wear it.</returns>
    IEquipmentTemplate? GetEquipment(string id);

    /// <summary>There is one for the player: whoever changes it calls <see cref="SaveChanges"/>.</summary>
    VOAvatar Avatar { get; }

    void SaveChanges();

    /// <summary>The player owns it.</summary>
    bool HasEquipmentUnlocked(string equipmentId);

    /// <summary>Sells it to the player. An <see cref="EquipmentUnlockedMessage"/> tells if he has bought it.</summary>
    void UnlockEquipment(IEquipmentTemplate equipment);

    /// <exception cref="KeyNotFoundException">Nobody can wear it.</exception>
    EquipmentDefinition GetEquipmentDefinition(string id);
}
