using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Brings the player to a park of his own.</summary>
public sealed class ParkManager(
    IMessageBus messageBus, ParkService parkService, IEntityManager entityManager, IUserManager userManager, IParkTemplate parkTemplate)
    : BaseParkManager(messageBus, entityManager, parkTemplate)
{
    private VOParkHolder Parks => parkService.VoParkHolder;

    public override void GetAllParkData(Action? callback)
    {
        Completion = callback;
        Parks.Clear();
        parkService.getAllParkOfUser.Call(Answer<GetAllParksOfUserResponse>(OnAllParks), null, userManager.User.Id);
    }

    protected override void RefreshPark()
    {
        object?[] travel = [userManager.User.Id, Parks.currentPark!.TemplateId, ParkTemplate.Id];
        if (Parks.HasVOPark(ParkTemplate.Id.ToString()))
            parkService.changeParkOfUser.Call(Answer<GetCompleteParkOfUserResponse>(response =>
            {
                if (response is not { fromPark: { } left, toPark: { } entered }) return;
                if (response.statistics is { } statistics) ServiceLocator.GetService<IStatistics>().UpdateStatistics(statistics);
                Enter(entered, left);
            }), null, travel);
        else
            parkService.changeToUnlockedParkOfUser.Call(Answer<GetUnlockedParkOfUserResponse>(response =>
            {
                if (response is { currentPark: { } left, unlockedPark: { } entered }) Enter(entered, left);
            }), null, travel);
    }

    private void OnAllParks(GetAllParksOfUserResponse response)
    {
        foreach (var park in response.parks) Parks.AddVOPark(park);
        var main = response.parks.Find(static park => park.ParkType == ParkType.Main)
            ?? throw new InvalidDataException("The player has no main park.");
        Enter(main, null);
    }

    private void Enter(VOPark entered, VOPark? left)
    {
        if (left is not null) Parks.ReplaceVOPark(left);
        if (!Parks.ReplaceVOPark(entered)) Parks.AddVOPark(entered);
        Parks.currentPark = entered;
        CurrentParkType = entered.ParkType;
        Receive(entered, left);
    }
}
