using Halvorn.Core.Input;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Needs.Panels;

namespace Halvorn.Fennic.Features.Rehab.Petting;

/// <summary>Shows the player how to pet a patient, and what it has brought. The petting itself goes as with any animal.</summary>
public class PetWidget : AnimalWidget
{
    public override NeedType NeedType => NeedType.Pet_Rehab;

    public override void OnCancel()
    {
        var input = Services.GetService<IInputManager>();
        if (input.GetCurrentInputMode() is PetAnimalInputMode petting && petting.Animal == Animal)
            input.StopInputMode(InputModeStop.Cancel);
        base.OnCancel();
    }

    /// <summary>It outlasts the petting until the experience has arrived.</summary>
    protected override void OnToggleUI(ToggleAnimalNeedUIMessage message)
    {
        if (message.Visible || !Finishing) base.OnToggleUI(message);
    }

    protected override void OnShown()
    {
        base.OnShown();
        ShowHint("hint_pet_selection");
    }

    protected override bool IsOwn(AnimalNeedFulfilledMessage message) =>
        Session is not null && !Finishing && message.Sender is PetAnimalInputMode;

    protected override void OnAnimalNeedFullfilled(AnimalNeedFulfilledMessage message)
    {
        SetAnimal(message.Animal);
        base.OnAnimalNeedFullfilled(message);
    }
}
