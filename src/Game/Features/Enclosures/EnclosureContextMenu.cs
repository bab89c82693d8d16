using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>The menu of an enclosure, which tells who lives in it, how popular it is and how much of its room is taken.</summary>
public class EnclosureContextMenu : ParkObjectContextMenu
{
    public Image EnclosureType = null!;
    public Text AnimalType = null!, Popularity = null!, AnimalCount = null!, DecoCount = null!, ObjectCount = null!;
    public SceneObject PopularityGroup = null!, AnimalsGroup = null!, DecoGroup = null!, ObjectsGroup = null!, GroundButton = null!;

    public override bool UseOverlay => false;

    protected override bool FocusCenterCell => false;

    protected EnclosureDataProvider Enclosure => Entity.GetModule<EnclosureDataProvider>()!;

    public override void Init()
    {
        base.Init();
        EnclosureType.ShowIcon(Enclosure.Template.Type.GetIcon());
        UpdatePopularity();
        UpdateAnimalsInfo();
        UpdateDecoInfo();
        UpdateObjectInfo();
        // The patients' meadow is neither decorated nor shown to visitors.
        PopularityGroup.ActiveSelf = DecoGroup.ActiveSelf = GroundButton.ActiveSelf = !BaseParkManager.InRehab;
        if (World.Find<EnclosureGroundSelectionWindow>() is { IsOpen: true } floors) floors.Enclosure = Enclosure;
    }

    [Operation]
    public void OpenEnclosureGroundSelectionWindow() => Enclosure.ShowGroundSelection();

    public void UpdatePopularity() => Popularity.Content = StringUtils.FormatNumber(PopularityOf.Thing(Entity, ignoreNeed: true));

    /// <summary>Where species share an enclosure, no number of places holds for all of them.</summary>
    public void UpdateAnimalsInfo()
    {
        var animals = Enclosure.Container.GetContainedModules<AnimalDataProvider>().ToList();
        AnimalsGroup.ActiveSelf = !Enclosure.Template.SharedInCurrentPark;
        if (animals is not [var first, ..])
        {
            (AnimalType.Content, AnimalCount.Content) = (Loca.Get("no_animal_in_enclosure"), "0");
            return;
        }

        var mates = Enclosure.RoomMates!.Value;
        var mixed = Enclosure.Template.SharedInCurrentPark && Enclosure.HasMultipleSpecies;
        AnimalType.Content = mixed ? "" : first.Product?.Translation ?? "";
        AnimalCount.Content = mates.InWords;
    }

    public void UpdateDecoInfo() => DecoCount.Content = $"{Enclosure.DecoRoom}";

    /// <summary>Only in the Animal Hospital can there be too many of them.</summary>
    public void UpdateObjectInfo()
    {
        ObjectsGroup.ActiveSelf = BaseParkManager.InRehab;
        ObjectCount.Content = $"{Enclosure.ObjectRoom}";
    }
}
