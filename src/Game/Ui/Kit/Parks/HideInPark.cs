using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Ui.Kit.Parks;

/// <summary>Hides other things while one of certain parks is on the screen.</summary>
public sealed class HideInPark : ViewModelBehavior
{
    private MessageSubscriptionToken[] tokens = [];

    public List<ParkType> ParksToHideIn = [];
    public List<SceneObject> DeactivateObjects = [];

    private bool Hides =>
        Services.GetService<IInstanceManager>().Current is { } park && ParksToHideIn.Contains(park.ParkManager.ParkTemplate.Type);

    protected override void OnAwake() => tokens =
    [
        Bus.Subscribe<ParkSwitchedMessage>(_ => Show(!Hides)),
        // Each run begins in the main park, wherever the last one has ended.
        Bus.Subscribe<AllGamePrototypesReceivedMessage>(_ => Show(!Hides)),
    ];

    protected override void Init()
    {
        if (Hides) Show(false);
    }

    protected override void Dipose()
    {
        foreach (var token in tokens) token.Dispose();
    }

    private void Show(bool shown)
    {
        foreach (var thing in DeactivateObjects) thing.ActiveSelf = shown;
    }
}
