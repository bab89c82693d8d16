using System.Diagnostics.CodeAnalysis;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Actions;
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

    /// <summary>One of the rewards is a product for a park that the player has not got.</summary>
    /// <param name="actions">The rewards.</param>
    /// <param name="neededParkTemplateId">That park.</param>
    /// <param name="constructionCategory">What the product builds.</param>
    bool IsParkUnlockNeededForActionRewards(
        IEnumerable<IAction> actions, [NotNullWhen(true)] out string? neededParkTemplateId, out ConstructionCategory constructionCategory);

    /// <summary>There are rewards, and none of them is a product for other parks only.</summary>
    bool DoesActionListOnlyContainParkType(IReadOnlyCollection<IAction> actions, ParkType parkType);

    ParkType GetParkTypeById(string templateId);

    string GetTemplateIdByParkType(ParkType parkType);
}
