using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Ui.Kit.Effects;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>Where a player without a guild looks for one. The server finds them page by page.</summary>
public sealed class GuildSearchWindow : GuildBaseWindow
{
    private readonly GuildSearchData currentSearch = new() { SearchText = "", ShowFull = true, ShowNonSearching = true };
    private readonly GuildSearchData lastSearch = new();
    private readonly List<GuildSuggestionResult> currentSuggestions = [];
    private IGuildManager guildManager = null!;
    private SwipeListContentProvider<GuildSuggestionViewModel, GuildSuggestionResult>? guildListProvider;

    /// <summary>Requests without an answer so far. Only that to the last one is wanted.</summary>
    private int waiting;

    public TextField SearchField = null!;
    public Dropdown LanguageDropdown = null!;
    public SwipeListConfig GuildList = null!;
    public SceneObject WaitingForServerInfo = null!, ClearSearchButton = null!, Empty = null!;
    public Wiggle SearchButtonWobble = null!;

    public GuildSearchButtonState SortXpState
    {
        set
        {
            currentSearch.SortXpState = value;
            UpdateWobble();
        }
    }

    public GuildSearchButtonState SortFreeSlotsState
    {
        set
        {
            currentSearch.SortFreeSlotsState = value;
            UpdateWobble();
        }
    }

    private string ChosenLanguage => LanguageDropdown.ChosenLanguage();

    [Operation]
    public void SearchForGuild()
    {
        if (currentSearch != lastSearch) Begin();
    }

    [Operation]
    public void ClearSearchText() => SearchField.Value = "";

    [Operation]
    public void OnSearchTextChanged(string text)
    {
        ClearSearchButton.ActiveSelf = text != "";
        currentSearch.SearchText = text;
        UpdateWobble();
    }

    [Operation]
    public void OnLanguageDropDownValueChanged()
    {
        currentSearch.LanguageCode = ChosenLanguage;
        UpdateWobble();
    }

    [Operation]
    public void SetShowFull(bool show)
    {
        currentSearch.ShowFull = show;
        UpdateWobble();
    }

    [Operation]
    public void SetShowNonSearching(bool show)
    {
        currentSearch.ShowNonSearching = show;
        UpdateWobble();
    }

    protected override void registerServices()
    {
        base.registerServices();
        guildManager = Services.GetService<IGuildManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        LanguageDropdown.OfferLanguages();
        currentSearch.LanguageCode = ChosenLanguage;
        guildListProvider = GuildList.Show(
            currentSuggestions, static (GuildSuggestionViewModel row, GuildSuggestionResult guild) => row.Guild = guild,
            static row => row.Guild = null);
        // However the player gets to a page: the next one has to be there before he wants it.
        guildListProvider.OnSubsetChanged += (_, _) =>
        {
            var ahead = GuildList.ItemsPerPage * (guildListProvider.CurrentPageIndex + 2);
            if (waiting == 0 && currentSuggestions.Count < ahead) FetchMore();
        };
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GuildSuggestionsReceivedMessage>(OnReceived);
        RequireName();
        waiting = 0;
        Begin();
        ShowGuilds(keepPage: false);
        ClearSearchButton.ActiveSelf = SearchField.Value != "";
    }

    private void Begin()
    {
        lastSearch.Copy(currentSearch);
        UpdateWobble();
        currentSuggestions.Clear();
        FetchMore();
    }

    /// <summary>
    /// Asks for one page, and at first for one guild more, so that there is a second page if there are more guilds. What the player has chosen
    /// since he began to search waits until he begins anew.
    /// </summary>
    private void FetchMore()
    {
        var start = currentSuggestions.Count;
        waiting++;
        WaitingForServerInfo.ActiveSelf = true;
        guildManager.GetInviteManager().GetGuildSuggestions(lastSearch, start, GuildList.ItemsPerPage + (start == 0 ? 1 : 0));
    }

    private void OnReceived(GuildSuggestionsReceivedMessage message)
    {
        if (waiting > 1) waiting--;
        else if (waiting == 1)
        {
            var goesOn = currentSuggestions.Count > 0;
            currentSuggestions.AddRange(message.Guilds);
            WaitingForServerInfo.ActiveSelf = false;
            // Only then is the answer dealt with: what it changes in the list is no page that the player has turned.
            ShowGuilds(keepPage: goesOn);
            waiting = 0;
        }
    }

    /// <summary>Only those of the language that was searched for.</summary>
    private void ShowGuilds(bool keepPage)
    {
        var shown = currentSuggestions.FindAll(guild => guild.LanguageCode == lastSearch.LanguageCode);
        guildListProvider!.UpdateData(shown, keepPage && guildListProvider.CurrentPageIndex <= shown.Count / GuildList.ItemsPerPage);
        Empty.ActiveSelf = !WaitingForServerInfo.ActiveSelf && shown.Count == 0;
    }

    /// <summary>The button for it shakes as long as something else is shown than the player has asked for.</summary>
    private void UpdateWobble() => SearchButtonWobble.Enabled = currentSearch != lastSearch;
}
