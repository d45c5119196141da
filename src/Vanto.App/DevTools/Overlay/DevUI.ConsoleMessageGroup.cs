namespace VantoDebug;

public sealed partial class DevUI
{
    /// <summary>Which messages are toasts; each level admits those of the lower ones too.</summary>
    public enum ConsoleMessageLevel { None = 0, Exceptions = 1, Errors = 2, Warnings = 3, Messages = 4 }

    /// <summary>The messages that were logged with certain contexts. Its public fields are stored across runs.</summary>
    public sealed class ConsoleMessageGroup
    {
        /// <summary>The name, which no other group has.</summary>
        public string? m_Name;

        /// <summary>Which of its messages are toasts.</summary>
        public ConsoleMessageLevel m_ToastLevel;

        /// <summary>Its place among the groups.</summary>
        public int m_Order;

        private readonly List<WeakReference> m_Contexts = [];

        /// <summary>Takes in the messages of a context, without keeping that alive.</summary>
        public void AddContext(object context) => m_Contexts.Add(new(context));

        /// <summary>Whether the messages of a context belong here. Contexts that are gone are dropped on the way.</summary>
        public bool IncludesContext(object context)
        {
            var includes = false;
            for (var i = m_Contexts.Count - 1; i >= 0; i--)
            {
                if (m_Contexts[i].Target.OrNull() is { } known) includes |= known.Equals(context);
                else m_Contexts.RemoveAt(i);
            }

            return includes;
        }
    }
}
