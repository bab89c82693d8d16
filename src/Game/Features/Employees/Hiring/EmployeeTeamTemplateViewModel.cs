/*
 * Fills one row of an offer: name, description, picture and a button for each contract. Setting
 * Templates redraws everything, so ExtendContract has to be set first. One team is shown with its
 * own details, several with a common text and no picture.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Buttons;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Features.Employees.Hiring;

/// <summary>Offers the contracts of a team, or those of several teams together.</summary>
public sealed class EmployeeTeamTemplateViewModel : ViewModelBehavior
{
    public Text? EmployeeTeamName;
    public Text EmployeeTeamDescription = null!;
    public EmployeeTeamImageMedium TeamImage = null!;
    public ListConfig ContractButtonList = null!;
    public LevelLockComponent? LevelLock;

    /// <summary>They work here already. It is set before the teams are.</summary>
    public bool ExtendContract { get; set; }

    /// <summary>Each team, also if two are alike.</summary>
    public IReadOnlyList<VOEmployeeTeamTemplate>? Templates
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private void Refresh()
    {
        Object.ActiveSelf = Templates is { Count: > 0 };
        // Nothing to offer: the row is hidden by now and its old content stays untouched.
        if (Templates is not [var first, ..] teams) return;

        var alone = teams.Count == 1;
        EmployeeTeamName?.Object.ActiveSelf = alone;
        EmployeeTeamName?.Content = Loca.Get($"employee_{first.Id}_name");
        EmployeeTeamDescription.Content = Loca.Get(alone ? $"employee_teams_{first.Id}_description" : "employee_team_all_description");
        TeamImage.Template = alone ? first : null;

        var held = alone ? ContractData.Held(Services.GetService<IProductManager>(), first).ToList() : [];
        // Teams that work here already are not held back by the level. For a new hire the player's
        // level must be known by then.
        var isOpen = ExtendContract || Services.GetService<IUserLevelProvider>().Level!.Level >= first.Price.MinLevel;
        // A length that the player holds is not sold to him as well: with a contract of 7 days in
        // the warehouse, an offer of 7 days is left out. Below the level, held contracts remain
        // the only choice.
        var forSale = isOpen ? ContractData.ForSale.Where(offer => !held.Exists(other => other.HireDays == offer.HireDays)) : [];
        ContractButtonList.Show<ContractData, HireEmployeeButtonViewModel>(
            held.Concat(forSale), (button, offer) => button.Refresh(teams, offer, ExtendContract));
        // The first team's level stands for all of them.
        LevelLock?.Refresh(first.Price.MinLevel, isOpen ? LevelLockState.Unlocked : LevelLockState.Locked);
    }
}
