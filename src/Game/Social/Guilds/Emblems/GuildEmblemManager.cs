using Halvorn.Core.Messages;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Pictures;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <inheritdoc cref="IGuildEmblemManager"/>
public sealed class GuildEmblemManager(GuildService service, IMessageBus bus, IGuildManager guilds) : IGuildEmblemManager
{
    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly LastUpdate lastUpdate = new("emblem_last_update");
    private IReadOnlyList<VOGuildEmblemPackTemplate> packs = [];
    private EmblemPainter painter = null!;
    private VOEmblemInfo? emblem;
    private bool outdated;

    public IEmblemInfo? Emblem => emblem;

    public void Initialize(GetGuildTemplatesResponse templates)
    {
        (packs, outdated) = (templates.EmblemTemplates, true);
        painter = new(World.Current.Routines);
        service.setEmblem.OnComplete += OnSaved;
        service.refreshEmblem.OnComplete += TakeOver;
        tokens.Add(bus.Subscribe<GuildReceivedMessage>(_ =>
        {
            if (guilds.Guild is not null) RefreshGuildEmblem(serviceCall: false);
        }));
        tokens.Add(bus.Subscribe<GuildLeftMessage>(_ => TakeOver(null)));
        // The picture of a part may come in a pack.
        tokens.Add(bus.Subscribe<SpriteAtlasLoadedMessage>(_ =>
        {
            if (painter.IsOutdated) bus.Publish(new GuildEmblemChangedMessage(this));
        }));
    }

    public void DeInitialize()
    {
        service.setEmblem.OnComplete -= OnSaved;
        service.refreshEmblem.OnComplete -= TakeOver;
        painter.Drop();
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
    }

    public void OnGuildNewsReceived(GetGuildNewsResponse news)
    {
        if (!lastUpdate.Advance(news.LastEmblemUpdate)) return;
        outdated = true;
        RefreshGuildEmblem(serviceCall: true);
    }

    public void SaveEmblemChanges(VOEmblemInfo emblem)
    {
        TakeOver(emblem);
        service.SetEmblem(emblem);
    }

    public void RefreshGuildEmblem(bool serviceCall)
    {
        if (!outdated) bus.Publish(new GuildEmblemChangedMessage(this));
        else if (serviceCall) service.RefreshEmblem($"{guilds.Guild?.Id}");
        else TakeOver(guilds.Guild?.Emblem);
    }

    public void GetEmblemAsTexture(IEmblemInfo emblem, Action<Texture> finishedCallback) => painter.Paint(emblem, finishedCallback);

    public IEnumerable<IGuildEmblemPart> GetGuildEmblemParts() => (guilds.Guild?.UnlockedEmblems ?? [])
        .SelectMany(id => packs.FirstOrDefault(pack => pack.Id.Value == id)?.Parts ?? []);

    public void ShowWindow() => guilds.ShowWindow<GuildEmblemWindow>();

    public VOEmblemInfo? GetEmblemCopy() => emblem?.Clone();

    private void TakeOver(VOEmblemInfo? known)
    {
        (emblem, outdated) = (known, false);
        bus.Publish(new GuildEmblemChangedMessage(this));
    }

    /// <summary>The server may have refused it, so what it has stored is fetched.</summary>
    private void OnSaved(string answer)
    {
        outdated = true;
        RefreshGuildEmblem(serviceCall: true);
    }
}
