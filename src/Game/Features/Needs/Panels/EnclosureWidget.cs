using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Rendering.Grounds;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>The base of the panels for what all animals of an enclosure need together. Its bar counts those that have got it.</summary>
public abstract class EnclosureWidget : NeedWidget
{
    /// <summary>In cells.</summary>
    private const float AquariumLead = 2, AquariumHeight = 2.5f;

    /// <summary>Of the window, what the enclosure may take up between the bars above and the panel below.</summary>
    private const float ViewShare = 0.7f;

    /// <summary>Of its diagonal, how far it is shown above the middle, so that the panel covers no dirt.</summary>
    private const float Lift = 0.14f;

    protected override IEnumerable<AnimalDataProvider> Animals =>
        Enclosure?.Owner?.GetModule<EnclosureContainerModule>()?.GetContainedModules<AnimalDataProvider>() ?? [];

    public override int GetProgress() => Animals.Count(animal => !animal.Data.ActiveNeeds.GetValueOrDefault(NeedType));

    public void FinishButtonClicked() => FinishAfterDelay(FinishDelay / 2, playEffects: true);

    protected override void OnShown()
    {
        base.OnShown();
        Progress.UpdateCurrentAndMaxAmount(GetProgress(), Animals.Count());
        (XpLabel.MaxAmount, XpLabel.CurrentAmount) = (GetXpGainSum(), GetXpGain(Animals.First()) * GetProgress());
    }

    /// <summary>The enclosure fills the view above the panel. An aquarium is high, so the camera looks at the floor behind it.</summary>
    protected override void Focus()
    {
        var (camera, cells) = (ParkInputComponent.Instance.CameraComponent, Enclosure!.Owner.Spatial.OccupiedCells);
        var (size, aqua) = (new Vector3(cells.Bounds.Width, 0, cells.Bounds.Height), Enclosure.IsAquaEnclosure);
        var lead = camera.Transform.Forward * ((aqua ? AquariumLead : 0) + ParkHeights.EnclosureFloor - size.Length() * Lift);
        cells.CalcBarycenter(out var x, out var y);
        var middle = Cell.GetCell((int)x + (int)MathF.Round(lead.X), (int)y + (int)MathF.Round(lead.Z));
        FocusOn(middle, Enclosure.Owner, camera.ZoomToSee(size with { Y = aqua ? AquariumHeight : 0 }, ViewShare));
    }

    protected override void ProgressNeed(Vector3 worldPosition, AnimalDataProvider? animal)
    {
        var xp = GetXpGain(animal ?? Animals.FirstOrDefault());
        Progress.CurrentAmount++;
        // Bonuses are rounded, so the shares need not add up to the whole.
        XpLabel.CurrentAmount = Progress.CurrentAmount >= Progress.MaxAmount ? XpLabel.MaxAmount : XpLabel.CurrentAmount + xp;
        Collect(worldPosition, xp);
    }
}
