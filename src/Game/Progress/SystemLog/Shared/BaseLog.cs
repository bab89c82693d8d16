using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>Words the entries of a shared log. A subclass calls the server, hands the page in here and tells that it has come.</summary>
public abstract class BaseLog(IMessageBus messageBus, UserService userService) : InitializableService(messageBus), ILog
{
    public virtual IEnumerable<IEntry> Entries => EntryList;

    protected UserService UserService => userService;
    protected List<Entry> EntryList { get; private set; } = [];

    /// <summary>With an entry's type behind it, the key of its text.</summary>
    protected string LocaPrefix { get; init; } = "";

    /// <summary>The page that is on its way takes the place of all entries.</summary>
    protected bool FullRefresh { get; set; }

    public abstract void GetLog(IEnumerable<string> filters, long timestamp, int count, bool fullRefresh);

    public virtual void ClearLog() => EntryList = [];

    protected override void InitializeSelf() => IsInitializedSelf = true;

    /// <summary>Appends the entries of a page.</summary>
    protected void ProcessLogResponse(ILogResponse<VOLogEntry> response)
    {
        foreach (var sent in response.Logs)
        {
            var tokens = PreprocessLogEntryData(sent.Type.Split('_')[0], sent.Type, TokensOf(sent.Params));
            EntryList.Add(new() { Time = sent.Time, Type = sent.Type, Message = Loca.Get(LocaPrefix + sent.Type, tokens) });
        }
    }

    protected virtual Dictionary<string, string> PreprocessLogEntryData(string category, string type, Dictionary<string, string> tokens) =>
        tokens;

    /// <summary>The words and whole numbers of the top level. Of several under one name the last counts.</summary>
    private static Dictionary<string, string> TokensOf(JToken? details)
    {
        var tokens = new Dictionary<string, string>();
        foreach (var property in (details as JObject)?.Properties() ?? [])
        foreach (var value in property.Value as JArray ?? [property.Value])
        {
            if (value.Type is JTokenType.String or JTokenType.Integer)
                tokens[property.Name == "username" ? "name" : property.Name] = (string)value!;
        }
        return tokens;
    }
}
