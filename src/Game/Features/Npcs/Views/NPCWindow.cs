/*
 * Runs the window with its two tabs: an overview with a card for each sort or variant, and a
 * searchable list of the player's guests. Both are rebuilt when a guest is created or removed. The
 * search joins two conditions, the category chosen in the region filter and the text typed in, and
 * either one changing leads to RefreshSearch. Special guests are left out of the search and the
 * capacity count.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Warehouse.Filters;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Npcs;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>Lists the sorts of guests, and the player's own ones, whom he names and sends about from here.</summary>
public sealed class NPCWindow : BaseWindow<NPCWindowAction>
{
    /// <summary>
    /// These words are also part of the icon names and text keys built in Filters, so changing one
    /// means changing those too.
    /// </summary>
    public const string FilterGift = "gift", FilterWalking = "walking", FilterInLounge = "lounge";

    private INPCManager guests = null!;
    /// <summary>
    /// The single chosen category: one of the words above, the name of a park type, or empty for no
    /// filter.
    /// </summary>
    private string filter = "";

    public Tab TabOverview = null!, TabSearch = null!;
    public Text CapacityTxt = null!;
    public SwipeListConfig OverviewListConfig = null!, SearchListConfig = null!;
    public TextField SearchInputField = null!;
    public SceneObject SearchResetButton = null!, NothingFound = null!;
    public IconFilter SearchRegionFilter = null!;

    /// <summary>Those who pass the filters.</summary>
    public IReadOnlyList<NPCDataProvider> SearchResults { get; private set; } = [];

    private IEnumerable<NPCDataProvider> Own => guests.NPCDataProviders.Where(static guest => !guest.Template.SpecialNPC);

    [Operation]
    public void OnSearchTextChanged() => RefreshSearch();

    [Operation]
    public void ClearSearchFilter()
    {
        // Clears the text alone; the chosen category stays in force.
        SearchInputField.Set("");
        RefreshSearch();
    }

    public void ToggleTab(UITab tab) => (tab == UITab.NPC_SEARCH ? TabSearch : TabOverview).On = true;

    protected override void registerServices()
    {
        base.registerServices();
        guests = Services.GetService<INPCManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        SearchRegionFilter.OnFilterChanged += chosen =>
        {
            // One category at most is used here, even if the filter reports several.
            filter = chosen.FirstOrDefault("");
            RefreshSearch();
        };
    }

    protected override void Init()
    {
        base.Init();
        // Rows and cards listen to this message themselves, so the lists aren't rebuilt. A guest
        // who no longer passes the filter stays listed until the next search.
        ListenTo<NPCChangedMessage>(_ => SetCapacityInfo());
        ListenTo<NPCCreatedMessage>(_ => Refresh());
        ListenTo<NPCRemovedMessage>(_ => Refresh());
        SearchRegionFilter.SetFilters(Filters());
        // SetFilters drops the old choice without raising its event, so the copy kept here is
        // reset by hand. This and the text must be cleared before Refresh reads them.
        filter = "";
        SearchInputField.Set("");
        ToggleTab(WindowAction?.Tab ?? UITab.NPC_OVERVIEW);
        Refresh();
    }

    /// <summary>
    /// Switches the tab and leaves filter and search text as they are.
    /// </summary>
    protected override void OnWindowActionChanged() => ToggleTab(WindowAction?.Tab ?? UITab.NPC_OVERVIEW);

    /// <summary>The player's parks in which there can be guests, and then what they may be doing.</summary>
    private IEnumerable<IconFilterEntryConfig> Filters()
    {
        foreach (var park in NPCSearchViewModel.Regions())
        {
            var icon = IconUtils.GetIcon($"{park.GetParkIcon()}_small");
            // The category is the park type's name, the same text that Passes compares with the
            // guest's.
            yield return new($"{park}", icon, icon, new ParkTypeOption(park).Text);
        }
        foreach (var state in (string[])[FilterGift, FilterWalking, FilterInLounge])
        {
            var icon = IconUtils.GetIcon($"icon_gl_filter_{state}");
            yield return new(state, icon, icon, Loca.Get($"npc_filter_{state}"));
        }
    }

    private void Refresh()
    {
        // The second function empties a card that is let go, which hides it.
        OverviewListConfig.Show(
            [.. guests.GetTemplatesByVariant()], static (NPCItemViewModel card, VONPCTemplate sort) => card.Template = sort,
            static card => card.Template = null);
        RefreshSearch();
        SetCapacityInfo();
    }

    private void RefreshSearch()
    {
        var words = SearchInputField.Value;
        SearchResetButton.ActiveSelf = words != "";
        // The filter runs first, and then the text has to occur in either the shown name or the
        // line below it.
        SearchResults = [.. Own.Where(Passes).Where(guest => IsIn(guest.ShownName) || IsIn(guest.SubName))];
        NothingFound.ActiveSelf = SearchResults.Count == 0;
        SearchListConfig.Show(
            SearchResults, static (NPCSearchViewModel row, NPCDataProvider guest) => row.DataProvider = guest,
            static row => row.DataProvider = null);

        // Upper and lower case count as equal by the rules of the current culture.
        bool IsIn(string name) => name.Contains(words, StringComparison.CurrentCultureIgnoreCase);
    }

    /// <summary>
    /// What isn't one of the three states is taken for a park type. A guest in the lounge still
    /// passes the filter of the park he is assigned to.
    /// </summary>
    private bool Passes(NPCDataProvider guest) => filter switch
    {
        "" => true,
        FilterGift => guest.HasGift,
        FilterWalking => !guest.Data.InLounge,
        FilterInLounge => guest.Data.InLounge,
        _ => $"{guest.ParkType}" == filter,
    };

    /// <summary>Those of all parks together.</summary>
    private void SetCapacityInfo() =>
        CapacityTxt.Content = $"{Own.Count(static guest => !guest.Data.InLounge)} / {(int)Const.Get(Strolling.MostKey)}";
}
