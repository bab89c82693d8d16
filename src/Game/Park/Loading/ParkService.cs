using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>The server's service "park", and the parks that it has told of.</summary>
public sealed class ParkService : BaseService
{
    public ParkService(IRemoteServices remoting) : base(remoting, "park")
    {
        getForeignParkOfUser = new(this, "getForeignParkOfUser");
        getAllParkOfUser = new(this, "getAllParksOfUser");
        changeParkOfUser = new(this, "changeParkOfUser");
        changeToUnlockedParkOfUser = new(this, "changeToUnlockedParkOfUser");
    }

    /// <summary>Asked with the other player's id.</summary>
    public MvtJsonCall<GetForeignParkOfUserResponse> getForeignParkOfUser { get; }

    /// <summary>Asked with the player's id.</summary>
    public MvtJsonCall<GetAllParksOfUserResponse> getAllParkOfUser { get; }

    /// <summary>Asked with the player's id and the templates of the park that he leaves and of the one that he goes to.</summary>
    public MvtJsonCall<GetCompleteParkOfUserResponse> changeParkOfUser { get; }

    /// <summary>The same, for a park that he has never been in.</summary>
    public MvtJsonCall<GetUnlockedParkOfUserResponse> changeToUnlockedParkOfUser { get; }

    public VOParkHolder VoParkHolder { get; } = new();
}
