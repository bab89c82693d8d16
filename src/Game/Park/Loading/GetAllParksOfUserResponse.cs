namespace Halvorn.Fennic.Park.Loading;

/// <summary>All parks of the player.</summary>
public sealed class GetAllParksOfUserResponse
{
    public List<VOPark> parks { get; set; } = [];
}
