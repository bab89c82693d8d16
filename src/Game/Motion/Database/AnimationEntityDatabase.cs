/*
 * Looks up entities by id from the XML descriptions in the Imps folder, which
 * AnimationEntityParser reads into one dictionary when the service initializes.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Assets;
using Halvorn.Fennic.Rendering.Animation.Imports;

namespace Halvorn.Fennic.Motion.Database;

/// <summary>Reads the built-in descriptions at the start. What it has read outlasts a restart.</summary>
public sealed class AnimationEntityDatabase(IMessageBus messageBus) : InitializableService(messageBus), IAnimationEntityDatabase
{
    private const string Folder = "Imps";

    private readonly Dictionary<long, Entity> entities = [];

    public Entity? GetEntityById(long id) => entities.GetValueOrDefault(id);

    /// <summary>
    /// A second actor ends the reading of this text, but it and the entities accepted before it are
    /// kept.
    /// </summary>
    public void ParseXML(string xml) => AnimationEntityParser.Parse(xml, entities, out _);

    protected override void InitializeSelf()
    {
        foreach (var file in BuiltIn.In(Folder)) ParseXML(BuiltIn.Text(file)!);
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }
}
