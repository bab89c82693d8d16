using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>How popular the player's park is, and how many visitors come for that.</summary>
public sealed class PopularityWidget : ViewModelBehavior
{
    private IPopularityManager popularity = null!;
    private IVisitorManager visitors = null!;
    private IInstanceManager instances = null!;

    public AmountPlate Popularity = null!, Visitors = null!;

    protected override void registerServices()
    {
        base.registerServices();
        popularity = Services.GetService<IPopularityManager>();
        visitors = Services.GetService<IVisitorManager>();
        instances = Services.GetService<IInstanceManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GameTickMessage>(_ => Refresh());
        ListenTo<CompleteParkHandledMessage>(_ => Refresh());
    }

    private void Refresh()
    {
        Popularity.Show(popularity.GetPopularityForInstance(instances.Own));
        Visitors.Show(visitors.CalcMaxVisitors());
    }
}
