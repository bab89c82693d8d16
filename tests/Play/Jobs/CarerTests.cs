/*
 * Checks that a rehab job occupies both the worker and the one he works on, and lets go of both
 * whichever way it ends. Each test turns a goat into a zookeeper by adding an EmployeeDataProvider
 * and a list that records the work, then calls its local Visit once per ending: job cancelled,
 * jobs cleared, job finished, target removed. Visit sends the goat off, makes sure both sides are
 * taken, brings about the ending and waits until both are free. The removal has to come last,
 * because the visits share one target.
 */
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Tests.Play.Animals;
using Halvorn.Tests.Play.Visitors;

namespace Halvorn.Tests.Play.Jobs;

public sealed class CarerTests : PlayTest
{
    /// <summary>A goat stands in for the zookeeper: it has a body on the patient's stage as he would.</summary>
    [Fact]
    public void A_carer_sees_to_his_patient_and_both_are_free_afterwards_however_it_ends()
    {
        game.Start(player => player.Level(20).In(PreparedAnimals.Hospital).Place("animal_goat", 36, 30)
            .Place<Animal>("animal_rabbit", 30, 30, rabbit => (rabbit.IsRehab, rabbit.Needs["pet_rehab"]) = (true, default)));
        game.Go(PreparedAnimals.Hospital);
        var (goat, rabbit) = (game.Thing("animal_goat"), game.Thing("animal_rabbit"));
        var (body, patient) = (goat.GetModule<AbstractMotionModule>()!, rabbit.GetModule<AnimalDataProvider>()!);
        var profession = game.Service<IFactoryManager>().GetFactory<EmployeeFactory>()!.Templates.GetTemplate("employee_zookeeper")!;
        var (carer, work) = (new EmployeeDataProvider(profession, new()), new WorkLog());
        goat.AddModule(carer);
        goat.AddModule(work);
        game.LookAt(33, 32);
        game.Until(
            () => body.Stage is not null && patient.GetNeedModuleByNeedType(NeedType.Pet_Rehab)!.NeedActive, "the patient is waiting");
        // The rabbit is kept from wandering: it is told to wait, loses its own jobs and is sent to
        // a fixed spot, so that the way to it is the same length for each visit.
        rabbit.Agent.WaitForInteraction(true);
        rabbit.Agent.ClearJobs();
        rabbit.GetModule<AbstractMotionModule>()!.MoveToPosition(new Vector2D(30, 32));

        Visit(meanwhile: goat.Agent.CancelCurrentJob);
        Visit(meanwhile: goat.Agent.ClearJobs);
        // Both broken-off visits must have left the log empty before the finished one is allowed
        // to write to it. The log is then cleared, so that the last check speaks for the removal
        // alone.
        Assert.Empty(work);
        Visit(meanwhile: () => { });
        Assert.Contains(NeedType.Pet_Rehab, work);
        work.Clear();
        Visit(meanwhile: () => patient.CommitEntityRemoval(duplicateRemoval: false));
        Assert.Empty(work);

        void Visit(Action meanwhile)
        {
            goat.Agent.ClearJobs();
            // Back to the start, six fields from the patient at (30, 32). After half a second the
            // goat is still busy with the job, so the ending strikes in the middle of it.
            body.MoveToPosition(new Vector2D(36, 32));
            goat.Agent.AddBehaviourJob(new RehabEmployeeJob(rabbit, body, body.Stage!));
            game.Run(0.5);
            Assert.Equal((true, false), (carer.IsBusy, patient.MayOccupy()));
            meanwhile();
            // The patient is asked even after its removal: a job that ends because its target has
            // gone must still take its mark off it.
            game.Until(() => !carer.IsBusy && patient.MayOccupy(), "both are free");
        }
    }

    [Fact]
    public void A_keeper_refills_a_trough_before_she_takes_its_experience_and_both_are_free_afterwards_however_it_ends()
    {
        // The trough is given experience to hand out, so that a finished visit has something to
        // collect after the refill.
        game.Start(player => player.Level(20).In(PreparedAnimals.Hospital).Place("animal_goat", 36, 30)
            .Place<EnclosureObject>("object_trough_rehab", 30, 32, trough => trough.Xp = 5));
        game.Go(PreparedAnimals.Hospital);
        var (goat, trough) = (game.Thing("animal_goat"), game.Thing("object_trough_rehab").GetModule<EnclosureObjectChargeModule>()!);
        var profession = game.Service<IFactoryManager>().GetFactory<EmployeeFactory>()!.Templates.GetTemplate("employee_zookeeper")!;
        var (body, keeper, work) = (goat.GetModule<AbstractMotionModule>()!, new EmployeeDataProvider(profession, new()), new Chores());
        goat.AddModule(keeper);
        goat.AddModule(work);
        game.LookAt(33, 32);
        game.Until(() => body.Stage is not null, "she is on the meadow");

        Visit(meanwhile: goat.Agent.CancelCurrentJob);
        Visit(meanwhile: goat.Agent.ClearJobs);
        Visit(meanwhile: () => { });
        Visit(meanwhile: () => trough.DataProvider.CommitEntityRemoval(duplicateRemoval: false));
        // The list is not cleared between the visits, so this is the yield of all four: one refill
        // and one collect, in that order, from the visit that was left alone. A broken-off visit
        // that did any work would add an entry.
        Assert.Equal(["refill", "collect"], work);

        void Visit(Action meanwhile)
        {
            goat.Agent.ClearJobs();
            body.MoveToPosition(new Vector2D(36, 32));
            goat.Agent.AddBehaviourJob(new RehabEnclosureObjectJob(trough, body, body.Stage!));
            game.Run(0.5);
            Assert.Equal((true, false), (keeper.IsBusy, trough.MayOccupy()));
            meanwhile();
            game.Until(() => !keeper.IsBusy && trough.MayOccupy(), "both are free");
        }
    }

    /// <summary>
    /// Work done through this module is written down and nothing more: the trough is neither filled
    /// nor emptied by it, and the order of the entries is the order of the calls.
    /// </summary>
    private sealed class Chores : List<string>, IZookeeperWork
    {
        public void Recharge(EnclosureObjectChargeModule thing) => Add("refill");
        public void CollectXp(EnclosureObjectChargeModule thing) => Add("collect");
        public void Satisfy(EnclosureNeedModule need) => Add("satisfy");
    }

    /// <summary>
    /// Keeps the type of the need rather than the need itself, which is enough to tell what was
    /// satisfied.
    /// </summary>
    private sealed class WorkLog : List<NeedType>, IPatientWork
    {
        public void Satisfy(INeedModule need) => Add(need.NeedType);
    }
}
