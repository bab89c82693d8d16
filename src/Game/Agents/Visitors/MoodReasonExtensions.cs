/*
 * Gives the icon names that MoodPinData passes on to MoodPin; a fulfilled desire has no case of
 * its own and takes the icon of a better mood.
 */
namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>How the reasons of moods are shown.</summary>
public static class MoodReasonExtensions
{
    public static string GetIconName(this MoodReason reason) => reason switch
    {
        MoodReason.Animal => "icon_category_animal",
        MoodReason.Waste => "icon_mood_reason_waste",
        MoodReason.Decoration => "icon_category_flower",
        MoodReason.Store => "icon_category_shop",
        _ => "icon_mood_increase",
    };
}
