using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>Knows the guests that the player has, in all his parks and in the lounge.</summary>
public interface INPCManager
{
    /// <summary>Those who are in the park on the screen, seen or not.</summary>
    IEnumerable<GameEntity> NPCs { get; }

    /// <summary>All of the player's.</summary>
    IReadOnlyList<NPCDataProvider> NPCDataProviders { get; }

    /// <summary>What the server stores of them.</summary>
    IEnumerable<NPCData> OownNPCs { get; }

    /// <summary>The park has as many of them as it can show.</summary>
    bool CapReached { get; }

    /// <summary>Lets a guest walk about in the park on the screen.</summary>
    /// <returns>None if he is in the lounge, the park has no paths, or nobody knows his sort.</returns>
    GameEntity? SpawnNPC(NPCData data);

    /// <summary>Takes a guest who is in the player's park from now on among his own.</summary>
    void AddNPC(GameEntity entity);

    void RemoveNPC(GameEntity entity);

    void RemoveNPC(NPCDataProvider guest);

    IReadOnlyList<VONPCTemplate> GetTemplates();

    /// <summary>Each sort, and each of its further looks as a sort of its own. Of those who play a part, only the looks.</summary>
    IEnumerable<VONPCTemplate> GetTemplatesByVariant();

    VONPCTemplate? GetTemplate(string id);

    NPCDataProvider? GetDataProviderById(MongoId id);

    List<NPCDataProvider> GetNPCsByTemplateId(string templateId);

    /// <param name="variantId">A look, or a sort for those without one.</param>
    List<NPCDataProvider> GetNPCsByVariantId(string variantId);

    /// <inheritdoc cref="GetNPCsByVariantId"/>
    List<NPCData> GetNPCDataByVariantId(string variantId);

    bool IsInCurrentPark(string parkTemplateId);

    /// <summary>The product of the first sort, which stands for them all.</summary>
    IProductTemplate? GetFirstProductTemplate();
}
