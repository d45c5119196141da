namespace VantoDebug;

public sealed partial class DevUI
{
    /// <summary>Draws a client; it sets the GUI's scale itself.</summary>
    public delegate void DebugGuiHandler();

    /// <summary>A floating window that shows in every state of the overlay while it is switched on.</summary>
    public sealed class DebugGuiClient(string name, Node? contextObject, DebugGuiHandler? onDebugGui)
    {
        /// <summary>Raised when it was switched on or off.</summary>
        public event Action<DebugGuiClient>? OnEnabledDidChange;

        /// <summary>What its switch is called.</summary>
        public string Name => name;

        /// <summary>Its owner; the client goes when that does.</summary>
        public Node? ContextObject => contextObject;

        /// <summary>Draws it.</summary>
        public DebugGuiHandler? OnDebugGUI => onDebugGui;

        /// <summary>Tells whether a GUI point lies on it.</summary>
        public Func<Vector2, bool>? HitTestGuiPositionImpl { get; set; }

        /// <summary>Whether it is drawn and takes touches.</summary>
        public bool IsEnabled
        {
            get;
            set
            {
                if (field == value) return;
                field = value;
                OnEnabledDidChange?.Invoke(this);
            }
        }
    }
}
