using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>Finds the kind of a park by its template.</summary>
public static class ParkTypeUtils
{
    public static ParkType GetParkTypeFromString(string parkName)
    {
        foreach (var type in Enum.GetValues<ParkType>())
            if (type.GetTemplateIndentifierFromType() == parkName) return type;
        throw new FormatException($"parkName '{parkName}' could not be matched to any ParkType");
    }

    /// <summary>The park to which one belongs: parks within a building stand for themselves, all others are like the main park.</summary>
    public static string ConvertToBaseId(string parkId) =>
        GetParkTypeFromString(parkId).IsSpecial() ? parkId : ParkType.Main.GetTemplateIndentifierFromType();
}
