/*
 * Collects the player's log page by page and turns what the server sent into entries through the
 * provider registered for their type. GetSystemlog asks for a page, Store appends it and sets
 * NextTimestamp, from which the next page can be asked, and a message then tells listeners to read
 * Entries anew. A provider has to be registered before entries of its category arrive, or these
 * are logged and left out.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <inheritdoc cref="ISystemlog"/>
public sealed class Systemlog(IMessageBus messageBus, UserService userService) : InitializableService(messageBus), ISystemlog
{
    private readonly OrderedDictionary<string, IEntryDataProvider> providers = [];
    private List<Entry> entries = [];

    public IEnumerable<IEntry> Entries => entries;
    public IEnumerable<IEntryDataProvider> Providers => providers.Values;
    public long? NextTimestamp { get; private set; }

    public void RegisterEntryDataProvider(IEntryDataProvider provider) => providers.Add(provider.Category, provider);

    public string GetMessage(IEntry entry) => providers.GetValueOrDefault(entry.Type)?.GetEntryDataMessage(entry) ?? "";

    public void GetSystemlog(long timestamp, int count)
    {
        var asking = entries;
        // A failure is stored as an empty page. With a positive count this sets NextTimestamp to
        // null and still publishes the message, so whoever waits for it goes on.
        userService.GetSystemlog(timestamp, count, Store, _ => Store([]));

        void Store(VOSystemlogResponse page)
        {
            // ClearSystemlog puts a new list in place of the old one, so a reply to a question
            // asked before it fails this comparison by reference and is dropped without a message.
            if (asking != entries) return;
            entries.AddRange(page.Select(Read).OfType<Entry>());
            // The server does not part entries of the same second, so a full page may be longer than was asked.
            NextTimestamp = page.Count >= count ? page.LastOrDefault()?.Time?.ToLong() : null;
            Bus.Publish(new SystemlogDataReceivedMessage(this));
        }
    }

    public void ClearSystemlog() => (entries, NextTimestamp) = ([], null);

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() => ClearSystemlog();

    private Entry? Read(VOSystemlogEntry sent)
    {
        try
        {
            var provider = providers[sent.Type];
            return new(sent.Time, sent.Type, provider.GetSubType(sent.Params), provider.GetEntryData(sent.Params));
        }
        catch (Exception error)
        {
            Log.Warning($"The log entry {sent.Id} of the type \"{sent.Type}\" is left out: {error.Message}");
            return null;
        }
    }
}
