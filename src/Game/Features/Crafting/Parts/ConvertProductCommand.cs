/*
 * Converts a number of full sets in one go and keeps the resulting stack, whose id goes into the
 * transfer data.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>Turns full sets of parts into what they are parts of.</summary>
public sealed class ConvertProductCommand(IUserProduct stack, int times) : AbstractCommand
{
    private IUserProduct wholes = null!;

    public override string CommandName => "convertProduct";

    protected override void ValidateExecution()
    {
        if (stack.Parts.Makes(times)) ExecutionValidated();
    }

    /// <summary>
    /// Both amounts grow with the sets: at 10 parts for 2 wholes, three times takes 30 and makes 6.
    /// </summary>
    protected override void ExecuteCommand() =>
        wholes = stack.Assemble(stack.Recipe.RequiredAmount * times, stack.Recipe.ResultAmount * times);

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("product_id", stack.Id);
        data.Add("amount", times);
        data.Add("user_product_id", wholes.Id);
    }
}
