/*
 * Finds the litter in a park and brings about a visitor who carries some. GuestWithLitter makes
 * one piece due on server and client alike, then lets a single guest move, so a test knows who
 * will take it.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Tests.Play.Visitors;
using ParkState = Halvorn.Fennic.Park.Simulation.ParkState;

namespace Halvorn.Tests.Play.Waste;

/// <summary>What tests want to know about litter, and how they come by some.</summary>
internal static class Litterbugs
{
    /// <summary>It holds 15 pieces.</summary>
    public const string Bin = "building_waste_bin_small";

    extension(TestGame game)
    {
        // A fresh list at each call, so a count taken earlier doesn't follow the park.
        public List<GameEntity> Litter =>
            [.. game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.WASTE)];

        /// <summary>One more piece is due, and this visitor has taken it. All others stand still.</summary>
        public GameEntity GuestWithLitter(float x, float z)
        {
            game.AwaitGuests();
            // Everyone is halted before the piece falls due, or another guest might take it.
            foreach (var other in game.Guests) other.Agent.WaitForInteraction(true);
            game.SendBatch();
            // One piece is 100 of pending waste. What the client has done is sent first, then the
            // server gets its share by hand, since the minute below happens on the client alone.
            game.OnServer(player => player.Park.State.PendingWaste += 100);
            // Dividing by the visitor limit cancels the park's size: with a limit of 200 the share
            // is 0.5025, which stands for 100.5 again. The half keeps rounding from falling short
            // of a whole piece.
            var minute = new ParkState { ParkStateData = new(0, 0, 100.5f / game.Service<IVisitorManager>().CalcMaxVisitors(), 0) };
            game.Service<IMessageBus>().Publish(new SimTickMessage(game, minute));

            // He is put in his place while still halted and released afterwards, so he sets out
            // from there.
            var guest = game.Guests[0];
            guest.StandAt(x, z);
            guest.Agent.WaitForInteraction(false);
            game.Until(() => guest.GetModule<VisitorWasteModule>()!.HasWaste(), "he has litter");
            return guest;
        }
    }
}
