using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Loading;

namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>
/// Has the pictures of the interface by their names: drawn icons, icons out of packs, and photographs of all that can stand or walk in a
/// park, which are taken when they are first needed.
/// </summary>
public sealed class AtlasLoader : IGraphLoader, IUpdatable
{
    private readonly IMessageBus messageBus;
    private readonly Dictionary<string, string> iconAtlasReferences = [];
    private readonly Dictionary<string, List<Action<Sprite?>>> waiting = [];
    private readonly List<SpriteAtlasDefinition> atlases = [];
    private readonly SpriteAtlasRepository repository;
    private readonly ResourcePacks packs;
    private readonly Supply<Sprite> sprites;
    private readonly Portraits portraits;
    private readonly bool lowMemActive = WWWResourceLoader.IsLowOnMemory(World.Current.System<Preferences>());

    public AtlasLoader(
        IMessageBus messageBus, IResourceManager resources, SpriteAtlasRepository repository, IFactoryManager factories,
        IGameObjectDefinitionRepositoryManager definitions, GroundMaterialRepository grounds)
    {
        (this.messageBus, this.repository) = (messageBus, repository);
        packs = new ResourcePacks(resources, GiveUp);
        sprites = new Supply<Sprite>(repository, repository.RequestSprite, packs);
        portraits = new Portraits(factories, definitions, grounds);
        messageBus.Subscribe<ResourceMessage>(message =>
        {
            if (message.Sender == repository) sprites.Deliver(message.ResourceName);
        });
        repository.Missing += OnMissing;
        messageBus.Subscribe<ParkReceivedMessage>(_ => portraits.Practise());
    }

    /// <summary>Pictures that are there from the start and come before all others. Drawn icons need no place here.</summary>
    public List<IReadOnlyDictionary<string, Sprite>> Atlases { get; } = [];

    /// <summary>Smaller ones in their place, if the game was started with little memory.</summary>
    public List<IReadOnlyDictionary<string, Sprite>> LowMemAtlases { get; } = [];

    /// <summary>Reads which pack has which icon. The first one of a name counts.</summary>
    public void Load(IGraphSerializer node)
    {
        foreach (var atlas in node.GetChildNodes("sprite_atlas"))
            atlases.Add(new() { Name = atlas.GetAttribute("name", ""), ResourcePack = atlas.GetAttribute("resourcepack", "") });
        foreach (var icon in node.GetChildNodes("icon"))
            iconAtlasReferences.TryAdd(icon.GetAttribute("icon_name", ""), icon.GetAttribute("atlas_name", ""));
    }

    /// <returns>None if there is no such picture, or not yet.</returns>
    public Sprite? GetSprite(string name)
    {
        foreach (var atlas in lowMemActive ? LowMemAtlases : Atlases)
            if (atlas.TryGetValue(name, out var sprite)) return sprite;
        return IconBook.Find(name);
    }

    /// <param name="callback">Called with the picture, now or later; with none if there is no such picture.</param>
    public void GetSpriteAsync(string name, Action<Sprite?> callback)
    {
        if (GetSprite(name) is { } known) callback(known);
        else if (waiting.TryGetValue(name, out var others)) others.Add(callback);
        else if (GetAtlasForIcon(name) is not { } atlas)
        {
            Log.Missing($"There is no icon \"{name}\".");
            callback(null);
        }
        else
        {
            waiting[name] = [callback];
            if (iconAtlasReferences.ContainsKey(name)) Fetch(name, atlas);
            else portraits.Take(name, sprite =>
            {
                if (sprite is null) OnMissing(name);
                else Deliver(name, sprite);
            });
        }
    }

    public bool AtlasContainsIcon(string iconName) => GetAtlasForIcon(iconName) is not null || GetSprite(iconName) is not null;

    /// <summary>Whose loading brings an icon: a pack, or the icon itself if it is a photograph. None for those that are drawn.</summary>
    public string? GetAtlasForIcon(string iconName) =>
        iconAtlasReferences.GetValueOrDefault(iconName) ?? (portraits.CanTake(iconName) ? iconName : null);

    public void SetUpdater(IUpdater updater) => updater.AddUpdatable(this);

    public bool TimedUpdate(float dtime)
    {
        packs.Update(World.Current.Clock.RealTime);
        return true;
    }

    public bool OnFixedStep(float dtime) => true;

    private void Fetch(string name, string pack)
    {
        if (atlases.Exists(atlas => atlas.ResourcePack == pack))
            foreach (var icon in IconsOf(pack))
                if (!repository.Contains(icon)) repository.RequestSprite(icon, pack);
        sprites.Get(name, pack, sprite => Deliver(name, sprite));
    }

    /// <summary>Whoever waits goes without. The next one who asks has the pack loaded anew.</summary>
    private void GiveUp(string pack)
    {
        foreach (var icon in IconsOf(pack)) Deliver(icon, null);
    }

    private string[] IconsOf(string pack) => [.. iconAtlasReferences.Where(icon => icon.Value == pack).Select(static icon => icon.Key)];

    private void OnMissing(string name)
    {
        Log.Missing($"The icon \"{name}\" has not come.");
        Deliver(name, null);
    }

    private void Deliver(string name, Sprite? sprite)
    {
        if (sprite is not null) IconBook.Add(sprite);
        else sprites.Forget(name);
        waiting.Remove(name, out var callbacks);
        foreach (var callback in callbacks ?? []) callback(sprite);
        if (sprite is not null) messageBus.Publish(new SpriteAtlasLoadedMessage(this, GetAtlasForIcon(name)!));
    }
}
