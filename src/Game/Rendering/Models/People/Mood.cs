namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>What a face says. It can be seen only from as near as on a portrait.</summary>
public enum Mood
{
    Friendly,
    Happy,
    Surprised,
    Thoughtful,
    Worried,
    Bashful,
}
