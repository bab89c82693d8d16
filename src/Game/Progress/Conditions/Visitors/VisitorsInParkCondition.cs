using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Conditions;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Progress.Conditions.Visitors;

/// <summary>Counts the visitors: those who are there in the park that is loaded, and as many as would come in the others.</summary>
public class VisitorsInParkCondition : VOTaskCondition
{
    private int newVisitorCount;

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string IconName => "icon_achievement_satisfaction_expert";
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() => Say(CalcStartCount ? "task_visitors_in_park_calc_start_count" : "task_visitors_in_park");

    public override void OnClick() => ShowTip("tip_visitors");

    public override void Recount() => RefreshProgress();

    protected override void Init() => ListenTo<CurrentVisitorsChangedMessage>(message =>
    {
        // A friend's visitors are not his.
        if (!ServiceLocator.GetService<IInstanceManager>().IsOwn) return;
        // What has been reached isn't taken back because some stay away while an animal is hungry: then all whom his parks draw count.
        newVisitorCount = Fulfilled ? 0 : message.NewValue;
        RefreshProgress();
    });

    protected override long CalcProgress()
    {
        var (visitors, stored) = (ServiceLocator.GetService<IVisitorManager>(), ServiceLocator.GetService<ParkService>().VoParkHolder);
        var own = ServiceLocator.GetService<IInstanceManager>().Own;
        var most = own.ParkManager.ParkData is { } loaded && Counts(loaded) ? visitors.CalcMaxVisitors(own) : 0;
        // A park that has lost popularity is too full for a while, and the server wouldn't count those.
        var here = newVisitorCount == 0 ? most : Math.Min(newVisitorCount, most);
        return here + Specimens.OtherParks.Where(Counts).Sum(park => visitors.CalcMaxVisitors((int)stored.GetPopularityForPark(park)));
    }

    private bool Counts(VOPark park) => park.ParkType != ParkType.Rehab && new Sought(ParkTemplateId).Covers($"{park.TemplateId}");
}
