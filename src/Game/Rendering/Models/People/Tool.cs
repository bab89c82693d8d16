namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>What people carry in their right hand.</summary>
public enum Tool
{
    None,
    Broom,
    WateringCan,
    Bucket,
    Shovel,
    Hammer,
    TrashBag,
    DoctorsBag,
    Balloon,
    IceCream,
    Camera,
    Notepad,
    Palette,
    Flag,
    Ball,
}
