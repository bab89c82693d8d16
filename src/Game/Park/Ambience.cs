using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Fennic.Park;

/// <summary>Chooses what is heard of the park on the screen below the music: its land, or its crowd.</summary>
public sealed class Ambience(IMessageBus messageBus, IInstanceManager instances, IMusicManager music) : InitializableService(messageBus)
{
    /// <summary>From so many visitors on, their voices are heard.</summary>
    private const int Crowd = 20;

    /// <summary>None before the player has entered a park.</summary>
    public string? Loop { get; private set; }

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<LoadingScreenHiddenMessage>(_ => Choose()));
        AddSubscribtionForCleanup(Bus.Subscribe<CurrentVisitorsChangedMessage>(_ =>
        {
            if (Loop is not null) Choose();
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => Loop = null;

    private void Choose()
    {
        if (instances is not { Switching: false, Current: { } park }) return;
        var visitors = park.EntityManager.GetEntitiesOfRendererLayer(SilentEntityManager.LAYER_AGENT).Count(VisitorFactory.IsVisitor);
        music.SetAtmoLoop(Loop = park.ParkManager.ShownType switch
        {
            ParkType.Rehab => SoundList.ATMO_REHAB,
            ParkType.Nocta => SoundList.ATMO_NIGHT,
            ParkType.Aqua or ParkType.Ocean => SoundList.ATMO_WATER,
            ParkType.Ice => SoundList.ATMO_ICE,
            _ => visitors >= Crowd ? SoundList.ATMO_VISITORS : SoundList.ATMO_NO_VISITORS,
        });
    }
}
