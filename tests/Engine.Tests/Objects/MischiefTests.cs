/*
 * Stress-tests the lifecycle with 300 seeded runs in which components act on random components
 * from inside their own callbacks. DoMischief picks the deeds; they trigger callbacks, whose Check
 * first asserts that the callback was due and then calls DoMischief again. The imps and the budget
 * of deeds are shared by all of them. Between rounds, with no callback running, each imp compares
 * its recorded state with that of its object. At the end of a seed everything is destroyed and
 * must be dead.
 */
namespace Tests.Objects;

/// <summary>Components that do anything to anybody from inside every callback, and check what is done to them.</summary>
public sealed class MischiefTests : GameTest
{
    /// <summary>
    /// Destroyed imps stay listed until the seed ends, so deeds also hit dead ones and their final
    /// state is still checked.
    /// </summary>
    private readonly List<Imp> m_Imps = [];

    /// <summary>
    /// Callbacks nest, so this common budget is what bounds the recursion. A spent budget may fall
    /// below zero, which still allows no deed.
    /// </summary>
    private int m_DeedsLeft;

    [Fact]
    public void The_lifecycle_holds_whatever_callbacks_and_routines_do_to_each_other()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            // The same seed repeats the same deeds, which is why failure messages carry it.
            Dice.Seed(seed);
            while (m_Imps.Count < 8) NewImp(new("imp", m_Imps.Count < 2 ? null : AnyImp().Transform));
            for (var round = 0; round < 20; round++)
            {
                m_DeedsLeft = 12;
                DoMischief();
                // Every other round skips the frame, so the state must also be right straight
                // after the deeds, before any step could tidy up.
                if (round % 2 == 0) Host.Step();
                foreach (var imp in m_Imps) imp.CheckAtRest(seed);
            }

            // Without a budget the callbacks of the teardown can add no new imps, so one step is
            // enough to clear everything.
            m_DeedsLeft = 0;
            foreach (var top in World.ActiveScene.TopLevel) top.Destroy();
            Host.Step();
            Assert.All(m_Imps, imp => Assert.False(imp.IsAlive(), $"Seed {seed} left one behind."));
            m_Imps.Clear();
        }
    }

    private Imp AnyImp() => m_Imps[Dice.Range(0, m_Imps.Count)];

    /// <summary>
    /// The authoring action runs before the imp can wake, so even its created callback can do
    /// mischief and the imp is already listed.
    /// </summary>
    private void NewImp(SceneObject carrier) => carrier.Author<Imp>(imp =>
    {
        imp.DoMischief = DoMischief;
        m_Imps.Add(imp);
    });

    private void DoMischief()
    {
        while (Dice.Range(0, 3) > 0 && m_DeedsLeft-- > 0)
        {
            var (imp, other) = (AnyImp(), AnyImp());
            // A case whose guard fails falls to the next range that fits. A roll of 12 with a
            // target below the imp itself, which would close a loop, moves the imp to the top
            // level instead. A roll of 19 on a dead object starts a routine.
            switch (Dice.Range(0, 30))
            {
                case < 8: imp.Object.SetActive(Dice.Range(0, 3) > 0); break;
                case < 11: imp.Enabled = !imp.Enabled; break;
                case < 15 when !other.Transform.IsAtOrBelow(imp.Transform): imp.Transform.SetParent(other.Transform); break;
                case < 16: imp.Transform.SetParent(null); break;
                case < 19: NewImp(new("imp", imp.Transform)); break;
                case < 21 when imp.Object.IsAlive(): NewImp(imp.Object); break;
                case < 26: imp.StartRoutine(imp.Steps(other.Running)); break;
                case 26: imp.StopAllRoutines(); break;
                case 27: imp.Running = imp.StartRoutine(imp.Steps(null)); break;
                // Half of these destroy only the component, the other half the whole object with
                // its children.
                case 28: (Dice.Range(0, 2) == 0 ? imp : (Node)imp.Object).Destroy(); break;
                case 29: (Dice.Range(0, 2) == 0 ? imp : (Node)imp.Object).DestroyNow(); break;
            }
        }
    }

    private sealed class Imp : Component
    {
        private bool m_WasCreated, m_IsOn, m_HadFirstFrame, m_WasDestroyed;

        public Action? DoMischief { get; set; }

        public Routine? Running { get; set; }

        public IEnumerator Steps(Routine? awaited)
        {
            try
            {
                foreach (var wait in new object?[] { null, awaited, Wait.EndOfFrame })
                {
                    Check(Object.ActiveInHierarchy && this.IsAlive());
                    yield return wait;
                }
            }
            finally
            {
                // This also runs when a started routine is stopped midway, so mischief happens
                // during the stopping as well.
                DoMischief?.Invoke();
            }
        }

        public void CheckAtRest(int seed)
        {
            // The expected activity is worked out from the object's own switch and its parent, and
            // then compared with what the object reports and what the callbacks recorded.
            var isActive = Object.IsAlive() && Object.ActiveSelf && (Transform.Parent?.Object.ActiveInHierarchy ?? true);
            Assert.Equal((seed, isActive, isActive && Enabled && this.IsAlive()), (seed, Object.ActiveInHierarchy, m_IsOn));
            // An imp that never woke must die without a destroyed callback, so the two flags are
            // compared rather than the callback demanded.
            Assert.Equal((seed, m_WasCreated && !this.IsAlive()), (seed, m_WasDestroyed));
        }

        protected override void OnCreated() => Check(!Swap(ref m_WasCreated, true) && Object.ActiveInHierarchy);

        protected override void OnEnabled() => Check(!Swap(ref m_IsOn, true) && m_WasCreated && !m_WasDestroyed);

        protected override void OnFirstFrame() => Check(!Swap(ref m_HadFirstFrame, true) && m_IsOn);

        protected override void OnFrame() => Check(m_IsOn && m_HadFirstFrame);

        protected override void OnDisabled() => Check(Swap(ref m_IsOn, false));

        protected override void OnDestroyed() => Check(!Swap(ref m_WasDestroyed, true) && m_WasCreated && !m_IsOn);

        /// <summary>
        /// Sets the flag and returns its former value, so one expression can both record a callback
        /// and detect that it came twice.
        /// </summary>
        private static bool Swap(ref bool flag, bool value) => System.Threading.Interlocked.Exchange(ref flag, value);

        private void Check(bool isInTurn)
        {
            Assert.True(isInTurn);
            // The flags are already updated when mischief starts, so callbacks nested in this one
            // are judged by the new state.
            DoMischief?.Invoke();
        }
    }
}
