/*
 * Reads the animal's data and template anew at each call and keeps no state of its own, while
 * FromKey turns the rules' string keys into need types.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rules.Needs;

namespace Halvorn.Fennic.Features.Needs;

/// <summary>Shows an animal to the rules of care.</summary>
public sealed class Resident(AnimalDataProvider animal) : ICaredAnimal
{
    public string Id => animal.Id;
    public string Species => animal.TemplateName;
    public string EnclosureType => $"{animal.Template.AllowedEnclosureType}".ToLowerInvariant();
    public bool IsHealed => animal.Data.IsHealed;
    public IEnumerable<CareNeed> Needs => animal.Template.Needs.Select(static need => need.ToCareNeed());

    /// <summary>
    /// Without needs or a stored time the result is null, which counts as not due.
    /// </summary>
    public bool HasNeed(string need) => animal.Data.Needs?.TimeOf(AnimalNeedTypeUtils.FromKey(need))?.isPast() == true;

    /// <summary>Staff has nursed it.</summary>
    public void ResetNeed(string need, int seconds)
    {
        var type = AnimalNeedTypeUtils.FromKey(need);
        animal.GetNeedModuleByNeedType(type)?.ResetNeed(seconds);
        // Treatment and message follow even without a module for the need; the message comes last,
        // when the reset is done.
        animal.Treat(type);
        ServiceLocator.GetService<IMessageBus>().Publish(new AnimalNeedFulfilledMessage(this, animal, type));
    }
}
