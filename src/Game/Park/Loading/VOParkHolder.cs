using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>All parks of the player, as the server has told of them last.</summary>
public sealed class VOParkHolder
{
    private readonly List<VOPark> parks = [];

    public IReadOnlyList<VOPark> Parks => parks;

    /// <summary>His own park that he is in, or was in before he went to visit somebody.</summary>
    public VOPark? currentPark { get; set; }

    public void AddVOPark(VOPark park)
    {
        if (!parks.Contains(park)) parks.Add(park);
    }

    /// <summary>The park of this kind, or else the first of all.</summary>
    public VOPark? GetVOPark(ParkType type) => parks.Find(park => park.ParkType == type) ?? parks.FirstOrDefault();

    public bool HasVOPark(string templateId) => parks.Exists(park => park.TemplateId.ToString() == templateId);

    /// <summary>Takes a newer record of a park.</summary>
    /// <returns>False if there is none of its kind.</returns>
    public bool ReplaceVOPark(VOPark park)
    {
        if (parks.RemoveAll(held => held.ParkType == park.ParkType) == 0) return false;
        parks.Add(park);
        return true;
    }

    public void Clear()
    {
        parks.Clear();
        currentPark = null;
    }
}
