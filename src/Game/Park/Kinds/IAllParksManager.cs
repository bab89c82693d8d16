using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>Knows all parks that the game offers, and which of them the player may enter.</summary>
public interface IAllParksManager
{
    IReadOnlyList<IParkTemplate> ParkTemplates { get; }

    /// <summary>The templates of those that he can buy or has.</summary>
    IReadOnlyList<string> AvailableParks { get; }

    /// <summary>The templates of those that he has.</summary>
    IReadOnlyList<string> UnlockedParks { get; }

    bool UserHasParkType(ParkType parkType);

    /// <summary>The main park.</summary>
    IParkTemplate DefaultParkTemplate { get; }

    void MakeParkAvailable(string templateId);

    void UnlockPark(string templateId);

    ParkType GetParkTypeById(string templateId);

    string GetTemplateIdByParkType(ParkType parkType);
}
