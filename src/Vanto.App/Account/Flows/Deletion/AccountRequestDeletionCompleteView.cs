namespace VantoStore;

/// <summary>Says that the request for deletion has arrived. All its texts are the template's.</summary>
[ReferenceableView]
public class AccountRequestDeletionCompleteView : ActionView;
