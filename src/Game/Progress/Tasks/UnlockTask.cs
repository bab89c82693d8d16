using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>The next task on the way to something that is locked.</summary>
/// <param name="TemplateId">Which one it is.</param>
/// <param name="Running">The player has it already.</param>
/// <param name="Condition">What he has to do first, if he has to be in another park for it.</param>
public sealed record UnlockTask(string TemplateId, bool Running, VOCondition? Condition);
