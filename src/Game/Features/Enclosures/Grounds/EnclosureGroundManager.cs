/*
 * Collects how enclosure floors look from the manifests, by id, and asks over the message bus for
 * the terrain material of each floor it accepts. Load may run for several manifests, as entries
 * add up.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Features.Enclosures.Grounds;

/// <inheritdoc cref="IEnclosureGroundManager"/>
public sealed class EnclosureGroundManager(IMessageBus messageBus) : IEnclosureGroundManager, IGraphLoader
{
    private readonly Dictionary<string, EnclosureGroundDefinition> definitions = [];

    public IReadOnlyDictionary<string, EnclosureGroundDefinition> EnclosureGroundDefinitions => definitions;

    /// <summary>
    /// Set from outside and not touched by Load; empty until then.
    /// </summary>
    public IReadOnlyList<VOEnclosureGroundTemplate> EnclosureGrounds { get; set; } = [];

    /// <summary>The first manifest that says what a floor looks like counts.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var ground in node.GetChildNodes("enclosureGround"))
        {
            var id = ground.GetAttribute("id", "");
            // Skipped before it is read, so a repeated id neither replaces the first nor publishes
            // a second message.
            if (definitions.ContainsKey(id)) continue;

            var definition = ground.ReadLand<EnclosureGroundDefinition>();
            messageBus.Publish(new EnsureTerrainMatMessage(this, definition));
            definitions[id] = definition;
        }
    }
}
