namespace Halvorn.Fennic.Park.Kinds;

/// <summary>All parks that the game offers.</summary>
public sealed class GetParkTemplatesResponse
{
    public List<VOParkTemplate> Templates { get; set; } = [];
}
