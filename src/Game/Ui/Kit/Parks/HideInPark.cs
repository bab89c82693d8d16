using Halvorn.Core.Messages;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Ui.Kit.Parks;

/// <summary>Hides other things while one of certain parks is on the screen.</summary>
public sealed class HideInPark : ViewModelBehavior
{
    private MessageSubscriptionToken? token;

    public List<ParkType> ParksToHideIn = [];
    public List<SceneObject> DeactivateObjects = [];

    private bool Hides =>
        Services.GetService<IInstanceManager>().Current is { } park && ParksToHideIn.Contains(park.ParkManager.ParkTemplate.Type);

    protected override void OnAwake() => token = Bus.Subscribe<ParkSwitchedMessage>(_ => Show(!Hides));

    protected override void Init()
    {
        if (Hides) Show(false);
    }

    protected override void Dipose() => token?.Dispose();

    private void Show(bool shown)
    {
        foreach (var thing in DeactivateObjects) thing.ActiveSelf = shown;
    }
}
