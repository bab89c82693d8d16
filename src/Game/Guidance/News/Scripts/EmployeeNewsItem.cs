/*
 * Shows one row for the teams of a kind: their number, their experience and the work they have
 * logged. EmployeeNewsWidget fills it through SetData, which keeps the teams for a later click.
 * OnCollectXp then grants the experience of these same employees, starts the effect, hides the row
 * and has the widget look for news again.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Employees.Hiring;
using Halvorn.Fennic.Features.Employees.Work;
using Halvorn.Fennic.Guidance.News.Widget;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.News.Scripts;

/// <summary>What all teams of a kind have done, and the experience that it has brought.</summary>
public sealed class EmployeeNewsItem : ViewModelBehavior
{
    private const string Enclosure = "icon_category_enclosure";

    private IReadOnlyList<VOEmployeeTeam> teams = [];

    public EmployeeTeamImageMedium TeamImage = null!;
    public Text TeamCount = null!, Description = null!, Obj1Count = null!, Obj2Count = null!;
    public SceneObject Obj2Base = null!;
    public Image Obj1Image = null!, Obj2Image = null!;
    public Button XpButton = null!;

    /// <summary>
    /// Evaluated anew at each use, so a sum takes Xp as it is at that moment.
    /// </summary>
    private IEnumerable<VOEmployee> Employees => teams.SelectMany(static team => team.Employees);

    /// <summary>No teams hide it.</summary>
    public void SetData(IReadOnlyList<VOEmployeeTeam> shown, VOEmployeeTeamTemplate template)
    {
        teams = shown;
        Object.ActiveSelf = shown.Count > 0;
        if (shown.Count == 0) return;

        (TeamImage.Template, TeamCount.Content) = (template, $"{shown.Count}x");
        (XpButton.Label, XpButton.Object.ActiveSelf) = (StringUtils.FormatNumber(Employees.Sum(static employee => employee.Xp)), true);
        // First throws if no known template has this profession's id.
        var profession = ServiceLocator.GetService<IEmployeeManager>().GetTemplates().First(known => known.Id == template.Profession);
        // The whole key is put in lower case: Gardener reads "employee_news_gardener_description".
        Description.Content = Loca.Get($"employee_news_{profession.EmployeeType}_description".ToLowerInvariant());
        // Picks the icon and the kind of work to count. A zookeeper's feeding is logged under
        // another type in rehab, so the park decides there; professions not named here are counted
        // by their healing.
        var (icon, work) = profession.EmployeeType switch
        {
            EmployeeType.Gardener => ("giessen", EmployeeWorkType.Water),
            EmployeeType.Garbageman => ("icon_mood_reason_waste", EmployeeWorkType.Waste),
            EmployeeType.Zookeeper when BaseParkManager.InRehab => (Enclosure, EmployeeWorkType.SatisfyNeedFood_rehab),
            EmployeeType.Zookeeper => (Enclosure, EmployeeWorkType.SatisfyNeedFood),
            _ => (Enclosure, EmployeeWorkType.SatisfyNeedHeal_rehab),
        };
        Tell(Obj1Image, Obj1Count, icon, work);
        // Filled for every profession, but Obj2Base is switched on only for the Garbageman, who
        // has two kinds of work to tell of.
        Tell(Obj2Image, Obj2Count, "icon_category_wastebin", EmployeeWorkType.Wastebin);
        Obj2Base.ActiveSelf = profession.EmployeeType == EmployeeType.Garbageman;
    }

    [Operation]
    public void OnCollectXp()
    {
        var from = WorldGUIUtils.Element2UIPosition(XpButton);
        // Stays hidden until SetData switches it on again, so the same experience isn't offered
        // for a second click.
        XpButton.Object.ActiveSelf = false;
        // Summed before the grant, so the effect shows the amount collected, whatever the grant
        // does to Xp.
        var xp = Employees.Sum(static employee => employee.Xp);
        GrantEmployeeXP.ForAll(Employees);
        Bus.Publish(new EffectMessage(
            this, new CollectEffect(IconUtils.GetIcon("icon_level"), from, LevelBar.XP_DROP_LOCATION, xp, true, "XPSparcleEffect")));
        Object.ShowNews(false);
        Object.Call(nameof(EmployeeNewsWidget.RefreshEmployeeNews));
    }

    /// <summary>
    /// Adds up the amounts of one kind of work over all employees of the row. Log entries of Water
    /// 3, Waste 2 and Water 4 give 7 for Water; no matching entry gives 0.
    /// </summary>
    private void Tell(Image image, Text count, string icon, EmployeeWorkType work)
    {
        image.ShowIcon(icon);
        count.Content = StringUtils.FormatNumber(
            Employees.SelectMany(static employee => employee.WorkLog).Where(done => done.WorkType == work).Sum(static done => done.Amount));
    }
}
