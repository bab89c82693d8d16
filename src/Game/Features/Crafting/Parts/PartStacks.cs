using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Crafting;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Crafting.Parts;

/// <summary>What can be asked of a stack of parts, and done with it.</summary>
internal static class PartStacks
{
    extension(IUserProduct stack)
    {
        public ConvertibleProductExtension Recipe => stack.ProductTemplate.GetExtensionData<ConvertibleProductExtension>()!;

        public PartSet Parts => new(stack.Count, stack.Recipe.RequiredAmount);

        /// <summary>Takes parts out and puts wholes into the warehouse.</summary>
        /// <returns>The stack of the wholes.</returns>
        public IUserProduct Assemble(int taken, int made)
        {
            var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
            warehouse.RemoveProductById(stack.Id, taken, used: false);
            var wholes = warehouse.AddProduct(stack.Recipe.Result, made, increaseXpCount: true);
            ServiceLocator.GetService<IStatistics>().Raise(Tallies.Converted(stack.Recipe.Result, made));
            ServiceLocator.GetService<IMessageBus>().Publish(new ProductConvertedMessage(stack, stack, made));
            return wholes;
        }
    }
}
