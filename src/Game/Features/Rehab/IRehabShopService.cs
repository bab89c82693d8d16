namespace Halvorn.Fennic.Features.Rehab;

/// <summary>Offers the patients of the Animal Hospital, three at a time.</summary>
public interface IRehabShopService
{
    /// <summary>What the server has last said is on offer.</summary>
    VORehabShopOffer? CurrentOffer { get; set; }

    /// <summary>There is an offer, and its time isn't over.</summary>
    bool HasValidOffer { get; }

    /// <summary>Opens the window with the offer.</summary>
    void ShowOffer();
}
