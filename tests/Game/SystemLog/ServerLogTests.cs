/*
 * Checks how entries of the server's log become worded lines, and how the filter toggles report
 * what is switched on. History stands in for a real log: its GetLog passes one prepared entry to
 * the base class, which calls PreprocessLogEntryData back with the category and the tokens that it
 * took from the details. The override writes these down in Read, where the test compares them. The
 * filter test works on a canvas and with real clicks.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.SystemLog.Shared;
using Halvorn.Tests.Game.Ui;
using Newtonsoft.Json.Linq;

namespace Halvorn.Tests.Game.SystemLog;

public sealed class ServerLogTests : IDisposable
{
    private readonly GameScreen screen = new();

    /// <summary>
    /// The category is the type up to its first underscore, so "member_joined_late" gives "member".
    /// Texts and whole numbers become tokens, while nested objects, booleans, fractions and null
    /// are left out. A "username" arrives as "name", but gives way where the details have a "name"
    /// of their own.
    /// </summary>
    [Theory]
    [InlineData("member_joined_late", """{"username":"Ida","level":3}""", "member: name=Ida level=3")]
    [InlineData("member_left", """{"a":"x","inner":{"deep":{"b":"y"},"c":"z"},"d":4}""", "member: a=x d=4")]
    [InlineData("founded", """{"open":true,"share":0.5,"motto":null}""", "founded: ")]
    [InlineData("member_left", """{"username":"Ida","name":"Pip","cards":[1,2]}""", "member: name=Pip cards=2")]
    [InlineData("member_left", "null", "member: ")]
    public void An_entry_is_worded_from_the_plain_values_of_its_top_level(string type, string details, string read)
    {
        var log = new History(screen.Bus, new() { Type = type, Params = JToken.Parse(details) });
        // The arguments have no effect, since History ignores them.
        log.GetLog([], 0, 1, fullRefresh: false);
        Assert.Equal(read, log.Read);
        Assert.Equal($"log_guild_{type}", Assert.Single(log.Entries).Message);
    }

    [Fact]
    public void The_filters_tell_which_categories_are_switched_on()
    {
        var group = screen.Add(new Grid { Columns = 2, Size = new(400, 60) }).Object
            .Add(new LogFilterGroup { ToggleTemplate = Template.Parse("filter", """<Toggle class="LogFilter"/>""") });
        group.Init([new Category("contest", ["donation", "reward"]), new Category("member", [])]);
        group.SetFiltersActive();
        // A category with subtypes is told as one filter for each of them, and one without as its
        // bare name.
        Assert.Equal(["contest_donation", "contest_reward", "member"], group.GetActiveFilters(withSubFilters: true));

        List<string> told = [];
        group.FilterChanged += told.AddRange;
        // Gives the toggles a frame to be laid out, because a click aims at the middle of an
        // element.
        screen.Wait();
        // The second child belongs to "member", the second category. The click switches it off, so
        // "contest" is left, told without its subtypes.
        screen.Click(group.Object.Children[1].Find<LogFilter>()!.FilterToggle);
        Assert.Equal(["contest"], told);
    }

    public void Dispose() => screen.Dispose();

    /// <summary>
    /// The interface's Category is implemented explicitly because a C# type can't declare a member
    /// with its own name.
    /// </summary>
    private sealed record Category(string Name, string[] SubTypes) : IEntryDataProvider
    {
        string IEntryDataProvider.Category => Name;

        public Dictionary<string, string> PreprocessEntryData(string type, Dictionary<string, string> tokens) => tokens;
    }

    private sealed class History : BaseLog
    {
        private readonly VOLogEntry sent;

        /// <summary>
        /// The prefix goes before the type of an entry to form the key of its text, as in
        /// "log_guild_founded".
        /// </summary>
        public History(IMessageBus bus, VOLogEntry sent) : base(bus, null!) => (this.sent, LocaPrefix) = (sent, "log_guild_");

        public string Read { get; private set; } = "";

        public override void GetLog(IEnumerable<string> filters, long timestamp, int count, bool fullRefresh) =>
            ProcessLogResponse(new VOLogResponse { Logs = [sent] });

        protected override void DeInitializeSelf() { }

        protected override Dictionary<string, string> PreprocessLogEntryData(
            string category, string type, Dictionary<string, string> tokens)
        {
            // Tokens are joined in the order in which the dictionary yields them, so the expected
            // texts depend on it too.
            Read = $"{category}: {string.Join(' ', tokens.Select(token => $"{token.Key}={token.Value}"))}";
            return tokens;
        }
    }
}
