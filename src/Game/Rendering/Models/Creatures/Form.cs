namespace Halvorn.Fennic.Rendering.Models.Creatures;

/// <summary>The forms in which an animal is shown.</summary>
public enum Form
{
    Male,
    Female,
    Baby,
}
