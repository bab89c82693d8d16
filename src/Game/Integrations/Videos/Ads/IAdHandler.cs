namespace Halvorn.Fennic.Integrations.Videos.Ads;

/// <summary>Shows the ads of one kind.</summary>
public interface IAdHandler<out T> where T : Ad
{
    /// <param name="placementId">Empty for the usual place.</param>
    /// <returns>None if it is refused.</returns>
    T? Show(string placementId = "");
}
