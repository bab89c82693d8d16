using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.ParkTexts;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>Sends the keepers of the Animal Hospital where the player wants them.</summary>
public static class RehabZookeepers
{
    /// <summary>Asks the nearest one who is free, and tells the player whether anybody comes.</summary>
    /// <param name="target">Where she is wanted.</param>
    /// <param name="send">Gives her the work.</param>
    public static void Call(GameEntity target, Action<IRehabEmployee> send)
    {
        var keeper = target.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.EMPLOYEES)
            .Where(static person => person.GetModule<EmployeeDataProvider>() is { IsZookeeper: true }
                && person.GetModule<IRehabEmployee>() is { IsBusy: false })
            .MinBy(person => person.Spatial.Cell.Distance(target.Spatial.CenterCell))?.GetModule<IRehabEmployee>();
        if (keeper is not null) send(keeper);
        ServiceLocator.GetService<IMessageBus>().Publish(new ShowScrollingMessageMessage(
            target, Loca.Get(keeper is null ? "all_zookeeper_busy_message" : "zookeeper_called_message"), SKColors.White,
            ParkInputComponent.Instance.GetCurrentWorldViewCell()));
    }
}
